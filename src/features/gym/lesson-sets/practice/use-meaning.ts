import { useEffect, useEffectEvent, useState } from 'react';

import { ggTranslate } from '#/components/markup/requests';
import { useRequest } from '#/store/use-request';

/** What a text means in Vietnamese; empty until that is known, and where nobody knows. */
export function useMeaning(text: string) {
  const [translate] = useRequest(ggTranslate);
  const [meaning, setMeaning] = useState('');

  const ask = useEffectEvent((word: string) =>
    translate({
      data: { word },
      onSuccess: ({ sentences = [] }) =>
        setMeaning(sentences.map(({ trans = '' }) => trans).join('')),
    }),
  );
  useEffect(() => ask(text), [text]);
  return meaning.toLowerCase();
}
