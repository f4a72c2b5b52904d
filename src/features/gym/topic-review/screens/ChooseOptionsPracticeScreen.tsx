import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { Shimmer } from '#/components/loaders/Shimmer';
import { HighlightText } from '#/components/markup/HighlightText';
import { screen } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { useLeaveOnce } from '#/hooks/leave-once';
import type { Failure } from '#/services/http/types';
import { navigate, replace, type ParamsOf } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';
import { isSameText } from '#/utils/texts';

import { BackHeader } from '../components/BackHeader';
import { HeaderBones, HeaderPractice } from '../components/HeaderPractice';
import { CARD_HEIGHT, ItemOption } from '../components/ItemOption';
import { sayFailed, TRY_AGAIN } from '../failure';
import { requestDetailPractice, type PracticeTopicDetail, type PracticeType } from '../requests';

const SCREEN = SCREEN_TRACKING.LIST_PRACTICE_SCREEN;
const START = 'Bắt đầu';

/** The learner chooses how to review a topic, or goes to the list to choose another topic. */
function ChooseOptionsPracticeScreen({
  data: origin,
}: NonNullable<ParamsOf<'CHOOSE_OPTIONS_PRACTICE_SCREEN'>>) {
  const [request, isLoading] = useRequest(requestDetailPractice);
  const [detail, setDetail] = useState<PracticeTopicDetail>();
  const [isFailed, setFailed] = useState(false);
  const [selected, setSelected] = useState<number>();
  /**
   * The way of reviewing that the learner has chosen since the topic was last requested. It stays selected
   * when the reply comes.
   */
  const picked = useRef<PracticeType>(undefined);
  const { paddingBottom } = useSafeAreaPadding();

  const types = detail?.practice_types ?? [];
  const chosen = selected === undefined ? undefined : types[selected];

  function fail(failure: Failure) {
    setFailed(true);
    sayFailed({ ...failure, message: TRY_AGAIN });
  }

  function load() {
    picked.current = undefined;
    request({
      data: origin?.topicId ? { topic_id: origin.topicId } : {},
      onSuccess(reply) {
        if (!reply) return fail({});
        setDetail(reply);
        const { practice_types: ways = [] } = reply;
        const way =
          (picked.current && ways.find(({ type }) => type === picked.current?.type)) ??
          ways.find((each) => each.is_current_type);
        if (way) setSelected(ways.indexOf(way));
      },
      onFail: fail,
    });
  }

  useEffect(() => trackingScreen(SCREEN), []);
  // Loads again when the learner picks another topic from the list or the search, which lead back here.
  const loadTopic = useEffectEvent(load);
  useEffect(() => loadTopic(), [origin]);

  const topic_id = detail?.current_topic?.topic_id;
  const talk = { topic_id, ...origin };
  const startTalk = useLeaveOnce(() => replace(SCREEN_NAME.PRACTICE_GPT_TAB, { data: talk }));
  const startExercises = useLeaveOnce(() => {
    if (isSameText(detail?.button_text, START)) trackPress(SCREEN, 'start_review');
    replace(SCREEN_NAME.PRACTICE_SCREEN, { data: { topic_id, dataPracticeGpt: talk } });
  });
  function start() {
    if (chosen?.type === 'CONVERSATION') startTalk();
    if (chosen?.type === 'EXERCISE') startExercises();
  }

  const isNewFlow = detail?.flexible_practice_ab_type === 'B';
  const listName = isNewFlow ? 'Chọn bài ôn tập' : 'Danh sách ôn tập';
  const openList = () => {
    trackPress(SCREEN, 'select_topic');
    navigate(SCREEN_NAME.LIST_PRACTICE_SCREEN, { isNewFlow });
  };

  return (
    <View style={styles.screen}>
      <BackHeader
        iconRight={
          <View style={styles.list}>
            <Text size={14} weight="semibold" style={styles.listName}>
              {listName}
            </Text>
            <Icon name="list" size={ratioW(20)} color={CommonColors.jade_green} />
          </View>
        }
        labelRight={listName}
        onPressRight={openList}
      />
      <ScreenContent
        isFailed={isFailed && !isLoading && !detail}
        isEmpty={!!detail && !types.length}
        onReload={load}
        hasWayOut={false}
      >
        <ScrollView bounces={false} contentContainerStyle={styles.content}>
          {detail ? (
            <>
              <HeaderPractice {...detail.current_topic} />
              <HighlightText size={16} style={styles.question}>
                {detail.question}
              </HighlightText>
              {types.map((type, index) => (
                <ItemOption
                  key={index}
                  data={type}
                  index={index}
                  isSelected={index === selected}
                  handleSelect={(place) => {
                    picked.current = types[place];
                    setSelected(place);
                  }}
                />
              ))}
            </>
          ) : (
            <Bones />
          )}
        </ScrollView>
        <View style={[styles.footer, { paddingBottom: paddingBottom + ratioW(20) }]}>
          <GlobalButton
            isLinear
            text={detail?.button_text || START}
            disabled={!chosen}
            // While another topic is loading, the learner can't start the old one, which is still shown.
            isLoading={!!detail && isLoading}
            colorLoading={CommonColors.white}
            containerStyle={styles.button}
            onPress={start}
          />
        </View>
      </ScreenContent>
    </View>
  );
}

export default screen('CHOOSE_OPTIONS_PRACTICE_SCREEN', ChooseOptionsPracticeScreen);

const Bones = () => (
  <View role="progressbar" aria-label="Đang tải" style={styles.bones}>
    <HeaderBones />
    <View style={styles.questionBone}>
      <Shimmer />
    </View>
    <View style={styles.cardBone}>
      <Shimmer />
    </View>
    <View style={styles.cardBone}>
      <Shimmer />
    </View>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  list: { flexDirection: 'row', alignItems: 'center', gap: ratioW(6) },
  listName: { color: CommonColors.jade_green },
  content: { gap: ratioW(12), padding: ratioW(16), paddingTop: ratioW(24) },
  question: {
    marginTop: ratioW(12),
    marginBottom: ratioW(4),
    lineHeight: ratioW(24),
    textAlign: 'center',
  },
  bones: { gap: ratioW(12) },
  questionBone: { height: ratioW(24), marginTop: ratioW(12), marginBottom: ratioW(4) },
  cardBone: { height: CARD_HEIGHT },
  footer: { paddingTop: ratioW(12), paddingHorizontal: ratioW(16) },
  button: { width: '100%' },
});
