import type { Translation } from '#/components/markup/requests';

/** Joins the sentences of a translation: the translated ones (`trans`), or the original ones (`orig`). */
export const translationText = ({ sentences = [] }: Translation, side: 'trans' | 'orig') =>
  sentences.map((sentence) => `${sentence[side] ?? ''} `).join('');
