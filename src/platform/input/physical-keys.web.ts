/**
 * Listens to the computer's keyboard. The listener gets the character or name of each key, and returns
 * whether it has used the key. Keys pressed in a text field are left to that field.
 */
export function onPhysicalKey(listener: (key: string) => boolean) {
  const listen = (event: KeyboardEvent) => {
    const isCommand = event.ctrlKey || event.metaKey || event.altKey;
    const isTaken = (event.target as Element).matches('input, textarea, [contenteditable]');
    if (isCommand || isTaken || !listener(event.key)) return;
    event.preventDefault();
    // Otherwise the control that was clicked last would get a focus ring and the next Enter key.
    (document.activeElement as HTMLElement | null)?.blur();
  };
  document.addEventListener('keydown', listen);
  return () => document.removeEventListener('keydown', listen);
}
