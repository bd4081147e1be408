# Joins the pieces of a grammar, each with its own line numbers, so that messages name the piece.
set(text "")
foreach(piece ${PIECES})
  file(READ ${piece} part)
  file(RELATIVE_PATH name ${ROOT} ${piece})
  string(APPEND text "#line 1 \"${name}\"\n${part}")
endforeach()
file(WRITE ${OUT} "${text}")
