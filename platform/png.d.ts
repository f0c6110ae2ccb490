// Declares imports of pictures.
declare module '*.png' {
  const picture: import('./ui/picture/types').PictureSource;
  export default picture;
}
