import { type Directory, Paths } from 'expo-file-system';

// The package of an Android app is "asset://", which must stay as it is.
const withoutSlash = (folder: Directory) => folder.uri.replace(/([^/])\/$/, '$1');

export const documentsFolder = withoutSlash(Paths.document);
export const packageFolder = withoutSlash(Paths.bundle);
