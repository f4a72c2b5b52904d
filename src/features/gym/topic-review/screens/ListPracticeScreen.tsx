import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { POSITION_MESSAGE } from '#/components/tooltip/params';
import { TooltipCustom, type TooltipCustomHandle } from '#/components/tooltip/TooltipCustom';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { useTimers } from '#/hooks/timers';
import { Image } from '#/platform/drawing/image';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { BackHeader } from '../components/BackHeader';
import { ItemPractice } from '../components/ItemPractice';
import { sayFailed } from '../failure';
import { Pictures } from '../pictures';
import { requestPracticeList, type PracticeTopic, type PracticeTopicList } from '../requests';

const SCREEN = SCREEN_TRACKING.LIST_SPEAKING_SCREEN;
/** How long the tooltip takes to close, in milliseconds. */
const TOOLTIP_GOES = 300;

/**
 * The list of topics to review. If `isNewFlow` is set, the learner can choose one of them and add others.
 */
function ListPracticeScreen({ isNewFlow = false }: { isNewFlow?: boolean }) {
  const [request] = useRequest(requestPracticeList);
  const [list, setList] = useState<PracticeTopicList | 'loading' | 'failed'>('loading');
  const tooltip = useRef<TooltipCustomHandle>(null);
  const after = useTimers();
  const { paddingBottom } = useSafeAreaPadding();

  const load = () =>
    request({
      onSuccess(reply) {
        setList(reply ?? 'failed');
        const hint = reply?.is_show_add_topic_button && reply.add_topic_tooltip?.text;
        if (hint) tooltip.current?.handleShowTooltip(hint);
      },
      onFail(failure) {
        setList('failed');
        sayFailed(failure);
      },
    });
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);

  function pick({ topic_id }: PracticeTopic) {
    trackPress(SCREEN, 'select_topic_now');
    navigate(SCREEN_NAME.CHOOSE_OPTIONS_PRACTICE_SCREEN, { data: { topicId: topic_id } });
  }

  function add() {
    tooltip.current?.handleHide();
    after(TOOLTIP_GOES, () => navigate(SCREEN_NAME.PRACTICE_SEARCH_SCREEN));
    trackPress(SCREEN, 'adding_topic');
  }

  const {
    title,
    description,
    topics = [],
    is_show_add_topic_button: isGrowing,
  } = typeof list === 'string' ? {} : list;

  return (
    <View style={styles.screen}>
      <BackHeader title={title} />
      <ScreenContent
        isLoading={list === 'loading'}
        isFailed={list === 'failed'}
        isEmpty={!topics.length}
        onReload={() => {
          setList('loading');
          load();
        }}
        hasWayOut={false}
      >
        <Text size={14} style={styles.description}>
          {description}
        </Text>
        <ScrollView contentContainerStyle={[styles.rows, { paddingBottom: paddingBottom + ADD }]}>
          {topics.map((topic, index) => (
            <ItemPractice
              key={index}
              topic={topic}
              disabled={!isNewFlow}
              onPress={() => pick(topic)}
            />
          ))}
        </ScrollView>
      </ScreenContent>
      {isNewFlow && (
        <TooltipCustom
          ref={tooltip}
          positionMessage={POSITION_MESSAGE.LEFT}
          style={[styles.add, { bottom: paddingBottom + ratioW(24) }]}
        >
          <Pressable
            label="Thêm tình huống"
            disabled={!isGrowing}
            style={!isGrowing && styles.hidden}
            onPress={add}
          >
            <Image source={Pictures.img_plus} style={styles.plus} />
          </Pressable>
        </TooltipCustom>
      )}
    </View>
  );
}

export default screen('LIST_PRACTICE_SCREEN', ListPracticeScreen);

const PLUS = ratioW(56);
/** The space below the rows, so that the last one can be scrolled out from under the button. */
const ADD = PLUS + ratioW(40);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  description: {
    marginVertical: ratioW(8),
    paddingHorizontal: ratioW(24),
    lineHeight: ratioW(21),
    fontStyle: 'italic',
    color: CommonColors.text11,
    textAlign: 'center',
  },
  rows: { gap: ratioW(8), paddingTop: ratioW(8) },
  add: { position: 'absolute', right: ratioW(16) },
  plus: { width: PLUS, height: PLUS },
  hidden: { opacity: 0 },
});
