import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ShareCardHandle } from '#/components/graphics/ShareCard';
import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { overList, ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { useBlockBack } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { navigate, openLearnHome } from '#/services/navigation';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { AnimationRank } from '../position/AnimationRank';
import { ListRank } from '../position/ListRank';
import { ModalUpRank, type UpRankHandle } from '../position/ModalUpRank';
import { RenderScreenShot } from '../position/RenderScreenShot';
import { indexAtPosition, linesOf, placesGained } from '../position/standing';
import type { LearnResult } from '../records';
import { ShareButton } from '../share/ShareButton';

/** Shows the learner's place in this week's league after an activity. */
function UserRankingScreen({ data }: { data: LearnResult }) {
  const ownId = useSelector(({ user }) => user.profile?.id);
  const top = useNavPadding();
  const greeting = useRef<UpRankHandle>(null);
  const card = useRef<ShareCardHandle>(null);
  const [isIntroduced, setIntroduced] = useState(false);
  const [isCardReady, setCardReady] = useState(false);
  const underIntroduction = useOutOfSight(!isIntroduced);
  const goHome = useLeaveOnce(openLearnHome);

  // Going back is blocked, because the lesson that has just ended may still be below this screen.
  useBlockBack();

  const standing = data.leaderboard ?? {};
  const lines = linesOf(standing);
  const gained = placesGained(standing);
  const atPosition = lines[indexAtPosition(lines, standing.current_position)]?.row;
  const own = lines.find(({ row }) => row && row.user_id === ownId)?.row;

  function endIntroduction() {
    setIntroduced(true);
    if (gained > 0) greeting.current?.handleShow(true);
  }

  return (
    <View style={styles.screen}>
      <View {...underIntroduction} style={styles.screen}>
        {/* Keeps the rows from scrolling behind the phone's status bar. */}
        <View style={[styles.sky, { height: top }]} />
        <ListRank standing={standing} ownId={ownId} />
        <View style={overList}>
          <ResultFooter
            text="Tiếp tục"
            onPress={goHome}
            beside={isCardReady && <ShareButton onShare={() => card.current?.handleShare()} />}
          >
            <Pressable
              style={styles.link}
              onPress={() => navigate(SCREEN_NAME.WEEKLY_CHART_SCREEN)}
            >
              <Text size={16} weight="bold" style={styles.linkText}>
                Xem bảng xếp hạng
              </Text>
            </Pressable>
          </ResultFooter>
        </View>
      </View>
      {!isIntroduced && <AnimationRank standing={standing} onDone={endIntroduction} />}
      <ModalUpRank ref={greeting} avatar={atPosition?.avatar} gained={gained} />
      {own && (
        <RenderScreenShot
          ref={card}
          standing={standing}
          own={own}
          onReady={() => setCardReady(true)}
        />
      )}
    </View>
  );
}

export default screen('USER_RANKING_SCREEN', UserRankingScreen, ['data']);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  sky: { backgroundColor: CommonColors.blue1 },
  link: { alignSelf: 'center', padding: ratioW(12) },
  linkText: { color: CommonColors.jade_green2 },
});
