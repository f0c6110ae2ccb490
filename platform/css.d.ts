// Declares CSS files as side-effect-only imports.
declare module '*.css';
