// No-op on native, where screens already stay within the window and keep their size when covered. The web
// implementation is imported for its side effects.
export {};
