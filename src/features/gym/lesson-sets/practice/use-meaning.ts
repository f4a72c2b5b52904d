import { useEffect, useEffectEvent, useState } from 'react';

import { ggTranslate } from '#/components/markup/requests';
import { useRequest } from '#/store/use-request';

/**
 * Returns the Vietnamese meaning of a text: `given` if there is one, otherwise a translation. Empty until
 * the translation has been fetched.
 */
export function useMeaning(text: string, given: string | number = '') {
  const [translate] = useRequest(ggTranslate);
  const [found, setFound] = useState('');

  const ask = useEffectEvent((word: string) =>
    translate({
      data: { word },
      onSuccess: ({ sentences = [] }) =>
        setFound(sentences.map(({ trans = '' }) => trans).join('')),
    }),
  );
  useEffect(() => {
    if (!given) ask(text);
  }, [text, given]);
  return String(given || found).toLowerCase();
}
