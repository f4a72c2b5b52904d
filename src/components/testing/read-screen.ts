import { screen } from '@testing-library/react-native';

function textsOf(node: ReturnType<typeof screen.toJSON> | string): string[] {
  if (!node) return [];
  if (typeof node === 'string') return [node];
  if (Array.isArray(node)) return node.flatMap(textsOf);
  const inside = (node.children ?? []).flatMap(textsOf);
  return node.type === 'Text' ? [inside.join('')].filter(Boolean) : inside;
}

/** Returns the texts on a test's screen, from top to bottom. */
export const readScreen = () => textsOf(screen.toJSON());
