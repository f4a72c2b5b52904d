/*
 * Puts the clip, the word card and the practice buttons together with fixed data, standing in for
 * the page that hosts them. A score goes up from `FooterButton` through `setResult` and down to
 * `Words`. `isShow` is shared likewise, so recording folds the meanings.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { SpeechCheckResult } from '#/media/speech/types';
import { ratioW } from '#/theme/scale';

import { FooterButton } from './FooterButton';
import type { DictionaryWord } from './records';
import { Words } from './Words';
import { YoutubeComponent } from './YoutubeComponent';

/**
 * Two groups make the show and hide button appear, and the comma in the second type gives a label
 * of two lines.
 */
const WORD: DictionaryWord = {
  id: 1,
  word: 'rain',
  pronunciation: '/reɪn/',
  meaning_vi: 'mưa',
  info: [
    { type: 'danh từ', meaning: ['mưa', 'cơn mưa'] },
    { type: 'động từ, nội động từ', meaning: ['mưa', 'trút xuống như mưa'] },
  ],
};

/**
 * The middle clip starts well inside its video, the others within the first second.
 */
const CLIPS = [
  { id: 'i-like-the-rain', sentence: 'I like the <b>rain</b>.', start: 0.5, end: 1.7 },
  {
    id: 'a-taxi-to-the-airport',
    sentence: 'A window inside a <b>longer</b> video.',
    start: 12,
    end: 13,
  },
  { id: 'take-an-umbrella', sentence: 'Take an <b>umbrella</b>.', start: 0, end: 1.7 },
];

/** The parts of a word's page: a clip, the meanings, and the buttons to practise saying it. */
export default function WordCardDemo() {
  // The handlers keep this between 0 and the last clip, so the lookup below finds an entry.
  const [index, setIndex] = useState(0);
  const [result, setResult] = useState<SpeechCheckResult>();
  const [isShow, setShow] = useState(true);
  const { id, sentence, start, end } = CLIPS[index]!;

  return (
    <View style={{ marginHorizontal: -ratioW(16) }}>
      <YoutubeComponent
        key={id}
        youtubeId={id}
        startTime={start}
        endTime={end}
        subTitle={sentence}
        videoIndex={index}
        onPressNext={() => setIndex(Math.min(index + 1, CLIPS.length - 1))}
        onPressPrev={() => setIndex(Math.max(index - 1, 0))}
      />
      <Words words={{ data: WORD }} wordsResult={result} isShow={isShow} setShow={setShow} />
      <FooterButton
        data={WORD}
        idWord={WORD.id}
        setWords={setResult}
        setShow={setShow}
        setDisableAction={() => {}}
      />
    </View>
  );
}
