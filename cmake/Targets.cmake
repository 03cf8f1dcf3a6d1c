set(COMMON_HEADERS <algorithm> <coroutine> <functional> <map> <memory> <optional> <ranges> <unordered_map> <variant>
    <QDateTime> <QDebug> <QEasingCurve> <QLocale> <QMetaEnum> <QPointer> <QQmlComponent> <QQmlEngine> <QVector3D>)

# Nearly all build time is spent on reading the same headers again, so the sources of a folder are compiled as one,
# and all looks of a module as one. Files that include Boost.Beast or a rarely used module stay alone.
# Further arguments are headers to precompile, beside those that nearly every folder reads.
function(compile_in_batches target)
    if(NOT BATCHES)
        return()
    endif()
    if(ARGN)
        target_precompile_headers(${target} PRIVATE ${COMMON_HEADERS} ${ARGN})
    endif()
    get_target_property(files ${target} SOURCES)
    foreach(file ${files})
        if(file MATCHES "([A-Za-z0-9]+_qml\\.cpp)$")
            set(batch looks)
        elseif(file MATCHES "^([a-z][a-z/]*)/[A-Za-z0-9]+\\.cpp$" AND NOT file IN_LIST UNBATCHED)
            string(REPLACE "/" "_" batch ${CMAKE_MATCH_1})
        else()
            continue()
        endif()
        list(APPEND batches ${batch})
        set(include ${file})
        if(IS_ABSOLUTE ${file})
            file(RELATIVE_PATH include ${CMAKE_BINARY_DIR}/batches/${target} ${file})
        endif()
        string(APPEND code_${batch} "#include \"${include}\"\n")
        set_source_files_properties(${file} PROPERTIES HEADER_FILE_ONLY ON)
    endforeach()
    # CMake's own batches name whole paths, and ccache would take a second clone's for other code.
    list(REMOVE_DUPLICATES batches)
    foreach(batch ${batches})
        set(source ${CMAKE_BINARY_DIR}/batches/${target}/${batch}.cpp)
        file(CONFIGURE OUTPUT ${source} CONTENT "${code_${batch}}" @ONLY)
        target_sources(${target} PRIVATE ${source})
        set_source_files_properties(${source} PROPERTIES SKIP_AUTOGEN ON)
    endforeach()
endfunction()

# A static library whose components and looks form the QML module `uri`.
function(add_module target uri)
    cmake_parse_arguments(PARSE_ARGV 2 arg "" "" "CODE;LOOKS;ASSETS;PRECOMPILE")
    foreach(look ${arg_LOOKS})
        file(STRINGS ${look} singleton REGEX "^pragma Singleton")
        if(singleton)
            set_source_files_properties(${look} PROPERTIES QT_QML_SINGLETON_TYPE TRUE)
        endif()
    endforeach()

    qt_add_library(${target} STATIC)
    # Qt 6.4 turns a binding to a singleton's colour into C++ that never ends; byte code is also built much faster.
    set_target_properties(${target} PROPERTIES AUTOMOC ON QT_QMLCACHEGEN_ARGUMENTS --only-bytecode)
    string(REPLACE "." "/" path ${uri})
    qt_add_qml_module(${target}
        URI ${uri}
        VERSION 1.0
        RESOURCE_PREFIX /
        OUTPUT_DIRECTORY ${CMAKE_BINARY_DIR}/${path}
        SOURCES ${arg_CODE}
        QML_FILES ${arg_LOOKS}
        RESOURCES ${arg_ASSETS}
        NO_LINT
    )

    # Type registration includes headers by their bare names. Only it sees the folders: a new one rebuilds nothing else.
    list(TRANSFORM arg_CODE REPLACE "^(.*)/[^/]*$" "${CMAKE_SOURCE_DIR}/\\1" OUTPUT_VARIABLE folders)
    list(REMOVE_DUPLICATES folders)
    set(registration ${CMAKE_BINARY_DIR}/${target}_qmltyperegistrations.cpp)
    set_source_files_properties(${registration} PROPERTIES INCLUDE_DIRECTORIES "${folders}")
    # These two are the largest compilations, follow every component's header, and hold nothing that has to be fast.
    set_source_files_properties(${registration} ${CMAKE_BINARY_DIR}/${target}_autogen/mocs_compilation.cpp
        PROPERTIES COMPILE_OPTIONS -O0 SKIP_PRECOMPILE_HEADERS ON)
    compile_in_batches(${target} ${arg_PRECOMPILE})
endfunction()

# add_program(name SOURCES... MODULES ... [PRECOMPILE ...])
function(add_program name)
    cmake_parse_arguments(PARSE_ARGV 1 arg "" "" "MODULES;PRECOMPILE")
    add_executable(${name} ${arg_UNPARSED_ARGUMENTS})
    list(TRANSFORM arg_MODULES APPEND plugin OUTPUT_VARIABLE plugins)
    target_link_libraries(${name} PRIVATE ${arg_MODULES} ${plugins})
    compile_in_batches(${name} ${arg_PRECOMPILE})
endfunction()
