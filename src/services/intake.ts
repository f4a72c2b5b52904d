/**
 * Hands a text to an outside service. It learns nothing but what the text says. With `keepalive`,
 * a short text arrives even when the page goes meanwhile.
 */
export async function postToIntake(address: string, body: string, keepalive = false) {
  const reply = await fetch(address, {
    method: 'POST',
    body,
    keepalive,
    headers: { 'Content-Type': 'text/plain;charset=UTF-8' },
    // Such services need not let a web page read their answer, and it is not needed.
    mode: 'no-cors',
    credentials: 'omit',
    referrerPolicy: 'no-referrer',
  });
  if (!reply.ok && reply.type !== 'opaque') {
    throw new Error(`The service answered with ${reply.status}.`);
  }
}
