// The server's recorder stands in for the analytics and crash services.

/** Sent and forgotten; `keepalive` lets the last words of a closing page arrive. */
export function record(list: 'events' | 'crashes', report: unknown): void {
  const complain = (reason: unknown) => console.warn(`The recorder did not take one of the ${list}:`, reason);
  fetch(`/recorder/${list}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(report),
    keepalive: true,
  }).then(answer => {
    if (!answer.ok) complain(answer.status);
  }, complain);
}
