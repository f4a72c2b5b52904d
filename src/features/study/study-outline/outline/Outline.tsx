/*
 * Draws the outline from the state that `useOutline` keeps. Until an outline has arrived, an empty
 * tab band and a loading or failure message stand in its place. Afterwards `tab` decides both
 * which page is shown and which part the footer starts. Since `outline` is checked before
 * `hasFailed`, an outline that has loaded once stays visible even if a later reload fails.
 */
import { StyleSheet, View } from 'react-native';

import { ScreenContent } from '#/components/ScreenContent';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { leaveUnbegun } from '#/features/study/study-lessons/leaving';
import { useVoices } from '#/media/use-voices';

import { LessonHeader } from '../LessonHeader';
import { StartFooter } from '../StartFooter';
import { SHEET_COLOR } from './look';
import { PartPages } from './PartPages';
import { partsOf } from './parts';
import { BAND_HEIGHT, TabBand } from './PartTabs';
import { useOutline } from './use-outline';
import { startPart, startPractice, type Visit } from './ways';

/** Shows what a lesson contains, before the learner begins one of its parts. */
export function Outline({ visit }: { visit: Visit }) {
  // `tab` is already limited to the parts of the current outline, and is 0 before there is one.
  const { outline, hasFailed, retry, tab, selectTab, saveSentence } = useOutline(visit);
  const voices = useVoices();
  useEndStudyView('outline');

  return (
    <View style={styles.screen}>
      <LessonHeader lesson={outline} overhang={BAND_HEIGHT} onLeave={leaveUnbegun} />
      {outline ? (
        <>
          <PartPages
            parts={partsOf(outline)}
            selected={tab}
            onSelect={selectTab}
            actions={{
              thumbnail: outline.lesson_thumbnail,
              // A sentence without audio stops the voices, so that an earlier sentence isn't heard
              // while this one is opened.
              onHear: (audio) => (audio ? voices.play(audio) : voices.stop()),
              onSave: saveSentence,
              onPractise: (practice) => startPractice(visit, outline, practice),
            }}
          />
          <StartFooter
            text={tab === 0 ? 'Học cơ bản' : 'Học mở rộng'}
            onStart={() => startPart(visit, outline, tab)}
          />
        </>
      ) : (
        <>
          <TabBand />
          <ScreenContent isLoading={!hasFailed} isFailed onReload={retry} hasWayOut={false} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: SHEET_COLOR },
});
