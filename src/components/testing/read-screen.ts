import { screen } from '@testing-library/react-native';

function textsOf(node: ReturnType<typeof screen.toJSON> | string): string[] {
  if (!node) return [];
  if (typeof node === 'string') return [node];
  if (Array.isArray(node)) return node.flatMap(textsOf);
  const inside = (node.children ?? []).flatMap(textsOf);
  return node.type === 'Text' ? [inside.join('')].filter(Boolean) : inside;
}

/** For tests: what somebody reads from top to bottom, text by text. */
export const readScreen = () => textsOf(screen.toJSON());
