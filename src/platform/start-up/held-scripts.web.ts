const run = ({ href }: HTMLLinkElement) =>
  new Promise<void>((resolve, reject) => {
    const script = document.createElement('script');
    script.src = href;
    script.onload = () => resolve();
    script.onerror = () => {
      script.remove();
      reject(new Error(`${href} could not be loaded.`));
    };
    document.head.append(script);
  });

/**
 * What all screens share is held back until the launch picture stands (see
 * `scripts/site.mjs`). Runs it now.
 */
export async function loadHeldScripts() {
  const held = [...document.querySelectorAll<HTMLLinkElement>('link[data-held]')];
  await Promise.all(held.map(run));
  held.forEach((link) => link.remove());
}
