/**
 * Listens to the computer's keyboard, by the character or name of each key. The listener says
 * whether it used the key. Keys pressed inside a text field belong to that field.
 */
export function onPhysicalKey(listener: (key: string) => boolean) {
  const listen = (event: KeyboardEvent) => {
    const isCommand = event.ctrlKey || event.metaKey || event.altKey;
    const isTaken = (event.target as Element).matches('input, textarea, [contenteditable]');
    if (isCommand || isTaken || !listener(event.key)) return;
    event.preventDefault();
    // The control that was clicked last would get a focus ring, and take the Enter key.
    (document.activeElement as HTMLElement | null)?.blur();
  };
  document.addEventListener('keydown', listen);
  return () => document.removeEventListener('keydown', listen);
}
