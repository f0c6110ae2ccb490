const units = ['Bytes', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'];

/** Formats a file size in powers of 1024, without trailing zeros: "1.5 KB". */
export function formatBytes(bytes: number, decimals = 1): string {
  if (bytes === 0) return '0 Bytes';
  const power = Math.floor(Math.log2(bytes) / 10);
  const size = (bytes / 1024 ** power).toFixed(Math.max(decimals, 0));
  return `${Number(size)} ${units[power]}`;
}
