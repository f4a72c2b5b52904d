/**
 * Posts a text to another company's service, which learns nothing but what the text says. With `keepalive`,
 * a short text arrives even if the page closes meanwhile.
 */
export async function postToIntake(address: string, body: string, keepalive = false) {
  const reply = await fetch(address, {
    method: 'POST',
    body,
    keepalive,
    headers: { 'Content-Type': 'text/plain;charset=UTF-8' },
    // The app doesn't need the reply, and such services may not allow a web page to read it.
    mode: 'no-cors',
    credentials: 'omit',
    referrerPolicy: 'no-referrer',
  });
  if (!reply.ok && reply.type !== 'opaque') {
    throw new Error(`The service answered with ${reply.status}.`);
  }
}
