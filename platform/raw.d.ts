// Declares imports that end in "?raw", which give a file's text (see scripts/bundler/rawImports.js).
declare module '*?raw' {
  const text: string;
  export default text;
}
