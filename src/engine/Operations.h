/*
 * Turns a list of method names into a static EachOperation, which hands a visitor the text of each
 * name with two generic lambdas: one calls the method, the other tells its type.
 */
#pragma once
#include <type_traits>

// Which operations scene files, animation events and tests may call by name. A name stands once for all its forms.
#define OPERATIONS(...)                            \
  template <class V>                               \
  static void EachOperation(V& visit) {            \
    ENGINE_FOR_EACH(ENGINE_OPERATION, __VA_ARGS__) \
  }
// Both lambdas name their result by decltype, so where it can't be formed they drop out of the
// overload choice instead of breaking the build. An overloaded method such as SetLocalScale has no
// single address, so its second lambda can't be called.
#define ENGINE_OPERATION(Name)                                                             \
  visit.Add(                                                                               \
      #Name,                                                                               \
      [](auto& self, auto&&... a) -> decltype(self.Name(static_cast<decltype(a)>(a)...)) { \
        return self.Name(static_cast<decltype(a)>(a)...);                                  \
      },                                                                                   \
      [](auto* self) -> decltype(&std::remove_pointer_t<decltype(self)>::Name) { return nullptr; });

#define ENGINE_PARENS ()
#define ENGINE_SCAN(...) ENGINE_SCAN4(ENGINE_SCAN4(ENGINE_SCAN4(ENGINE_SCAN4(__VA_ARGS__))))
#define ENGINE_SCAN4(...) ENGINE_SCAN3(ENGINE_SCAN3(ENGINE_SCAN3(ENGINE_SCAN3(__VA_ARGS__))))
#define ENGINE_SCAN3(...) ENGINE_SCAN2(ENGINE_SCAN2(ENGINE_SCAN2(ENGINE_SCAN2(__VA_ARGS__))))
#define ENGINE_SCAN2(...) ENGINE_SCAN1(ENGINE_SCAN1(ENGINE_SCAN1(ENGINE_SCAN1(__VA_ARGS__))))
#define ENGINE_SCAN1(...) __VA_ARGS__
#define ENGINE_FOR_EACH(macro, ...) __VA_OPT__(ENGINE_SCAN(ENGINE_EACH(macro, __VA_ARGS__)))
// A macro isn't expanded inside itself: ENGINE_EACH_AGAIN meets its parentheses in the next
// rescan, which then handles one more name.
#define ENGINE_EACH(macro, first, ...) macro(first) __VA_OPT__(ENGINE_EACH_AGAIN ENGINE_PARENS(macro, __VA_ARGS__))
#define ENGINE_EACH_AGAIN() ENGINE_EACH
