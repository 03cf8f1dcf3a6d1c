# GCC 12 loses a routine that awaits another in a condition: nothing after it runs, and no warning tells.
foreach(file ${CODE})
    if(file MATCHES "^server/")
        continue() # other coroutines, whose awaits are safe
    endif()
    file(STRINGS ${file} conditions REGEX "(if|switch|while) \\((.*(&&|[|][|]) )?!?co_await" LIMIT_COUNT 1)
    if(conditions)
        message(FATAL_ERROR "${file}: name what is awaited, or GCC 12 loses it: if (const bool done = co_await load(); !done)\n${conditions}")
    endif()
    file(STRINGS ${file} braces REGEX "co_await .*[(,] ?{[^}]" LIMIT_COUNT 1)
    if(braces)
        message(FATAL_ERROR "${file}: make what stands in braces first, or GCC 12 destroys its texts twice: const Request request{.url = url}; co_await http.ask(request)\n${braces}")
    endif()
endforeach()
