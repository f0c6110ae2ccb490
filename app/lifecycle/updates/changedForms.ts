// Knows the open forms, whose input would be lost when new content remounts all screens.
const forms = new Set<() => boolean>();

/** Returns a function that removes the form. */
export function watchForm(isChanged: () => boolean): () => void {
  forms.add(isChanged);
  return () => void forms.delete(isChanged);
}

export const isAnyFormChanged = () => [...forms].some(isChanged => isChanged());
