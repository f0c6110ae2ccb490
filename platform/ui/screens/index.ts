// A phone's screens keep to its glass, and keep their size when others cover them. Imported for its effect in a browser.
export {};
