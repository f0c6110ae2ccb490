/** The heading of a signed-out user's profile, by the local hour. */
export function getGreeting(time: Date): string {
  const hour = time.getHours();
  if (hour < 12) return 'Good morning';
  return hour < 18 ? 'Good afternoon' : 'Good evening';
}
