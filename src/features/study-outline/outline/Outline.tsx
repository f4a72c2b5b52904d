/*
 * Shows a lesson's outline and starts what the learner picks from it. useOutline supplies the
 * outline for the visit; until it is there, an empty tab band and a loading or failed state stand
 * in for the pages, with retry as the way to reload. The selected tab is shared: PartPages turns
 * it, and the footer takes its label and the part to start from it.
 */
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { ScreenContent } from '#/components/ScreenContent';
import { useEndStudyView } from '#/features/study/study-view';
import { useLeaveOnce } from '#/hooks/leave-once';
import { usePauseRules } from '#/media/players/pause-rules';
import { useVoices } from '#/media/use-voices';
import { CommonColors } from '#/theme/colors';
import { useSafeAreaPadding } from '#/theme/sizes';

import { MARGIN, SHEET_COLOR } from './look';
import { OutlineHeader } from './OutlineHeader';
import { PartPages } from './PartPages';
import { partsOf } from './parts';
import { TabBand } from './PartTabs';
import { useOutline } from './use-outline';
import { startPart, startPractice, type Visit } from './ways';

/** What a lesson holds, before the learner begins one of its parts. */
export function Outline({ visit }: { visit: Visit }) {
  const { outline, hasFailed, retry, tab, selectTab, saveSentence } = useOutline(visit);
  const voices = useVoices(usePauseRules());
  useEndStudyView('outline');

  return (
    <View style={styles.screen}>
      <OutlineHeader outline={outline} />
      {outline ? (
        <>
          <PartPages
            parts={partsOf(outline)}
            selected={tab}
            onSelect={selectTab}
            actions={{
              thumbnail: outline.lesson_thumbnail,
              // One voices object serves the tasks of all pages, so hearing a sentence goes
              // through the same pause rules wherever it is tapped.
              onHear: (audio) => voices.play(audio),
              onSave: saveSentence,
              onPractise: (practice) => startPractice(visit, outline, practice),
            }}
          />
          <Footer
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

/**
 * Mounted only once there is an outline, so onStart can rely on it.
 */
function Footer({ text, onStart }: { text: string; onStart: () => void }) {
  // The specific paddingBottom overrides the general padding of the footer's style, so MARGIN is
  // added again on top of the safe area.
  const { paddingBottom } = useSafeAreaPadding();
  const start = useLeaveOnce(onStart);

  return (
    <View style={[styles.footer, { paddingBottom: paddingBottom + MARGIN }]}>
      <GlobalButton isLinear text={text} containerStyle={styles.button} onPress={start} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: SHEET_COLOR },
  footer: {
    padding: MARGIN,
    backgroundColor: CommonColors.white,
    boxShadow: `0 -2px 12px ${CommonColors.shadow4}`,
  },
  button: { width: '100%' },
});
