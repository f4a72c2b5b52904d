import type { Translation } from '#/components/markup/requests';

/** The whole of a translation, or of what was translated, as the service has cut it up. */
export const translationText = ({ sentences = [] }: Translation, side: 'trans' | 'orig') =>
  sentences.map((sentence) => `${sentence[side] ?? ''} `).join('');
