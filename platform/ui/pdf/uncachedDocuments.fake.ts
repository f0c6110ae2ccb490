export const fakeUncachedDocuments = { removals: 0 };

export async function removeUncachedDocuments(): Promise<void> {
  fakeUncachedDocuments.removals += 1;
}
