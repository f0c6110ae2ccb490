// What the phones' JavaScript engine has of ES2023. It lacks the rest, such as `toSorted`.
interface ReadonlyArray<T> {
  findLast<Found extends T>(
    matches: (item: T, index: number, all: readonly T[]) => item is Found,
  ): Found | undefined;
  findLast(matches: (item: T, index: number, all: readonly T[]) => unknown): T | undefined;
  findLastIndex(matches: (item: T, index: number, all: readonly T[]) => unknown): number;
}

interface Array<T> {
  findLast<Found extends T>(matches: (item: T, index: number, all: T[]) => item is Found): Found | undefined;
  findLast(matches: (item: T, index: number, all: T[]) => unknown): T | undefined;
  findLastIndex(matches: (item: T, index: number, all: T[]) => unknown): number;
}
