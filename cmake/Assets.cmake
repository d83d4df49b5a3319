# What the program reads at run time and nobody draws or writes by hand: pictures out of SVG, sounds, texts.
# All of it lies in <build>/assets, in the same folders as its sources under assets/.
set(built ${CMAKE_BINARY_DIR}/assets)

file(GLOB_RECURSE drawings CONFIGURE_DEPENDS RELATIVE ${CMAKE_SOURCE_DIR}/assets assets/art/*.svg)
set(effort $<IF:$<BOOL:${SANITIZE}>,0,6>)  # only players need the smallest files
foreach(drawing ${drawings})
  set(draw "rsvg-convert '${CMAKE_SOURCE_DIR}/assets/${drawing}'")
  # Covers of other games come from outside, where PNG files are usual.
  if(drawing MATCHES "^art/promotion/(cover-|[A-Z][A-Za-z]*[.]svg)")
    string(REGEX REPLACE "\\.svg$" ".png" picture ${drawing})
    set(pack "cat > '${built}/${picture}'")
  else()
    string(REGEX REPLACE "\\.svg$" ".webp" picture ${drawing})
    # Unseen pixels stay as they are (-exact): the game gives them the colour beside them.
    set(pack "cwebp -quiet -z ${effort} -exact -o '${built}/${picture}' -- -")
  endif()
  add_custom_command(OUTPUT ${built}/${picture} COMMAND sh -c "${draw} | ${pack}" DEPENDS assets/${drawing} VERBATIM)
  list(APPEND assets ${built}/${picture})
endforeach()

if(TARGET make-sounds)
  file(GLOB sheets CONFIGURE_DEPENDS assets/sounds/*.txt)
  add_custom_command(OUTPUT ${built}/sounds.done
    COMMAND make-sounds ${CMAKE_SOURCE_DIR}/assets/sounds ${built}/sounds
    COMMAND sh -c "oggenc --quiet --quality 3 --serial 1 assets/sounds/*.wav && rm assets/sounds/*.wav"
    COMMAND ${CMAKE_COMMAND} -E touch ${built}/sounds.done
    DEPENDS make-sounds ${sheets} VERBATIM)
  list(APPEND assets ${built}/sounds.done)
endif()

if(TARGET build-texts)
  file(GLOB texts CONFIGURE_DEPENDS assets/texts/*.csv)
  add_custom_command(OUTPUT ${built}/texts.done
    COMMAND build-texts ${CMAKE_SOURCE_DIR}/assets/texts ${built}
    COMMAND ${CMAKE_COMMAND} -E touch ${built}/texts.done
    DEPENDS build-texts ${texts} VERBATIM)
  list(APPEND assets ${built}/texts.done)
endif()

# Levels begin as tables. When one gets a new picture or board, that takes the place of its box. Their code finds the
# hints by name: it waits for these headers, so what makes them can't be linked with it.
file(GLOB code CONFIGURE_DEPENDS src/levels/9*/*.cpp tests/levels/NewLevel.cpp)
set_property(SOURCE ${code} PROPERTY INCLUDE_DIRECTORIES ${CMAKE_BINARY_DIR}/made)
file(GLOB tables CONFIGURE_DEPENDS assets/parts/*/table.txt)
if(SANITIZE)
  file(GLOB testTables CONFIGURE_DEPENDS tests/*/parts/*/table.txt)
endif()
foreach(table ${tables} ${testTables})
  cmake_path(GET table PARENT_PATH folder)
  cmake_path(GET folder FILENAME level)
  file(GLOB own CONFIGURE_DEPENDS ${folder}/*.json ${folder}/../../art/${level}/*.svg ${folder}/../../art/props/*.svg)
  set(made ${built}/parts/${level}/table)
  file(CONFIGURE OUTPUT ${made}.own CONTENT "${own}")
  add_custom_command(OUTPUT ${made}.json COMMAND level-table ${table} ${made}.json
    DEPENDS level-table ${table} ${made}.own VERBATIM)
  list(APPEND assets ${made}.json)
  set(names ${CMAKE_BINARY_DIR}/made/levels/${level}/Hints.h)
  add_custom_command(OUTPUT ${names} COMMAND level-table ${table} ${names} DEPENDS level-table ${table} VERBATIM)
  target_sources(code PRIVATE ${names})
endforeach()

# What the game downloads, packed out of all this.
if(TARGET pack-content)
  file(GLOB_RECURSE packed CONFIGURE_DEPENDS assets/scenes/QM_*.json assets/parts/*/*.json assets/texts/*.xml
       assets/promotion/*.xml assets/settings.json)
  add_custom_command(OUTPUT ${built}/content.done
    COMMAND pack-content ${CMAKE_BINARY_DIR}/content ${built} ${CMAKE_SOURCE_DIR}/assets
    COMMAND ${CMAKE_COMMAND} -E touch ${built}/content.done
    DEPENDS pack-content ${assets} ${packed} VERBATIM)
  list(APPEND assets ${built}/content.done)
endif()

add_custom_target(assets ALL DEPENDS ${assets})
