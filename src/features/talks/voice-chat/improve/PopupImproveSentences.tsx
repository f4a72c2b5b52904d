import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Loading } from '#/components/loaders/Loading';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { REPORT_FEATURE } from '#/constants/tracking';
import {
  GlobalReport,
  type GlobalReportHandle,
} from '#/features/feedback/reports-and-surveys/GlobalReport';
import { useReportPicture } from '#/features/lessons/lesson-base/report-picture';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';
import type { Id } from '#/utils/id';

import type { ChatBubble } from '../chat-bubble';
import { AIChatHeader } from '../frame/AIChatHeader';
import type { GrammarCorrection } from '../requests';
import { Improvement } from './Improvement';

export interface ImproveSentenceData {
  text_user: string;
  audio_user?: string;
  grammar: GrammarCorrection;
}

export interface PopupImproveSentencesHandle {
  handleShow: (sentence: ImproveSentenceData) => void;
}

interface Props {
  ref?: Ref<PopupImproveSentencesHandle>;
  /** Adds a header with a button to report a problem. */
  isShowHeader?: boolean;
  /** Called with true before a picture for the problem report is taken, and with false afterwards. */
  setLoadingReport?: (isLoading: boolean) => void;
  /** The chat's rows for the problem report, newest first. */
  dataChat?: readonly ChatBubble[];
  conversation_id?: { readonly current?: Id | null };
}

/** The window "Cải thiện câu", which shows a sentence of the learner's and a better one. */
export function PopupImproveSentences({
  ref,
  isShowHeader = true,
  setLoadingReport,
  dataChat,
  conversation_id,
}: Props) {
  const [isVisible, setVisible] = useState(false);
  const [shown, setShown] = useState<ImproveSentenceData & { conversationId?: Id }>();
  const report = useRef<GlobalReportHandle>(null);
  const { view, isCapturing, imageUri, handleReport } = useReportPicture(report);
  const { paddingBottom } = useSafeAreaPadding();
  const hide = () => setVisible(false);

  useImperativeHandle(ref, () => ({
    handleShow(sentence) {
      setShown({ ...sentence, conversationId: conversation_id?.current ?? undefined });
      setVisible(true);
    },
  }));

  async function takePicture() {
    setLoadingReport?.(true);
    await handleReport();
    setLoadingReport?.(false);
  }

  return (
    <>
      <ModalWindow isVisible={isVisible} place="fill" backdropOpacity={0.7} onPressOutside={hide}>
        <View ref={view} collapsable={false} style={styles.picture}>
          {isShowHeader && (
            <AIChatHeader
              isShowClose={false}
              isShowBlur={false}
              isShowMute={false}
              handleReport={takePicture}
            />
          )}
          <View style={styles.sheet}>
            <View style={styles.head}>
              <Text accessibilityRole="header" size={18} weight="semibold">
                Cải thiện câu
              </Text>
              <View style={styles.close}>
                <HeaderIcon icon={<Icon name="x" />} label="Đóng" onPress={hide} />
              </View>
            </View>
            <ScrollView
              contentContainerStyle={[styles.panel, { paddingBottom: paddingBottom + ratioW(16) }]}
            >
              {shown && (
                <Improvement key={shown.grammar.fixed_sentence} {...shown} isSilent={!isVisible} />
              )}
            </ScrollView>
          </View>
        </View>
        {isCapturing && <Loading color={CommonColors.purple} style={styles.clear} />}
      </ModalWindow>
      {isShowHeader && (
        <GlobalReport
          ref={report}
          step={0}
          dataChat={dataChat}
          imageUri={imageUri}
          feature={REPORT_FEATURE.quibo_gpt}
          screenName="MAN_CAI_THIEN"
          conversationId={shown?.conversationId}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  picture: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  sheet: {
    height: '75%',
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.white1,
  },
  head: { alignItems: 'center', paddingVertical: ratioW(16) },
  close: {
    position: 'absolute',
    top: 0,
    right: ratioW(16),
    bottom: 0,
    justifyContent: 'center',
  },
  panel: { paddingTop: ratioW(8), paddingHorizontal: ratioW(16) },
  clear: { backgroundColor: CommonColors.transparent },
});
