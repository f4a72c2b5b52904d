import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { TranslateToggle } from '#/components/chat/ChatControl';
import { TypingDots } from '#/components/chat/ChatDots';
import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { Icon } from '#/components/graphics/Icon';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { Pressable } from '#/components/Pressable';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { capitalizeFirstLetter } from '#/utils/texts';

import { isUnderstood } from '../chat-bubble';
import { requestGrammar, requestGrammarUser } from '../requests';
import type { ChatItemProps } from './ChatItem';
import { ImproveButton } from './ImproveButton';
import { SaveButton } from './SaveButton';
import { SuggestionBlur, suggestionStyle } from './suggestion';
import { useTranslation } from './use-translation';

type Props = Omit<ChatItemProps, 'ref' | 'handleCloseToolTipItem'>;

/**
 * A message of the learner or the tutor, with buttons to translate it and save it. Shows dots until the text
 * arrives.
 */
export const MessageRow = memo(function MessageRow({
  imageUser,
  disableHint,
  onPressSound,
  onSaved,
  ...props
}: Props) {
  const { data, audioRef, checkGrammar, improveRef } = props;
  const { title, isUser, isTyping, isSuggest, audio } = data;
  const { translation, isShown, isLoading, toggle } = useTranslation(title);
  const side = isUser ? 'learner' : 'tutor';
  const mayImprove =
    checkGrammar &&
    isUser &&
    !isSuggest &&
    !data.isError &&
    !data.disableHint &&
    !!data.message_id &&
    !!data.conversation_id;

  function improveButton() {
    const { message_id, conversation_id, ai_lumora_topic_id } = data;
    const turn = { message_id, conversation_id };
    const button = {
      sentence: title,
      improveRef,
      onOpen() {
        audioRef?.current?.onPauseAndSaveStatusBefore();
        props.handleImprove?.();
      },
    };
    if (!props.fromCreateSituation)
      return (
        <ImproveButton
          {...button}
          request={requestGrammar}
          turn={{ ...turn, ai_lumora_topic_id }}
        />
      );
    const topic = { topic_id: props.topicId, is_default_topic: props.isDefaultTopic };
    return <ImproveButton {...button} request={requestGrammarUser} turn={{ ...turn, ...topic }} />;
  }

  function replay() {
    if (audio) audioRef?.current?.onPlayAudio({ uri: audio });
    onPressSound?.(audio);
  }

  return (
    <ElementAnimation isShow duration={500} containerStyle={[styles.row, isUser && styles.right]}>
      {!isUser && <Image source={imageUser} style={styles.avatar} />}
      <View style={[styles.bubble, styles[side], isSuggest && suggestionStyle]}>
        {isSuggest && <SuggestionBlur />}
        {isTyping ? (
          <TypingDots isWhite={!isUser} style={styles.dots} />
        ) : (
          <>
            {!isUser && (
              <Pressable
                label="Nghe lại"
                disabled={disableHint || !audio}
                style={styles.speaker}
                onPress={replay}
              >
                <Icon name="volume" size={ratioW(20)} color={CommonColors.white} />
              </Pressable>
            )}
            <View style={styles.texts}>
              <GlobalLookupHighlightText
                customLookup={HIGHLIGHTS}
                size={isSuggest ? undefined : 16}
                style={[styles.text, isSuggest && styles.suggested]}
              >
                {capitalizeFirstLetter(title)}
              </GlobalLookupHighlightText>
              {isShown && (
                <GlobalLookupHighlightText size={14} style={[styles.text, styles.translation]}>
                  {translation}
                </GlobalLookupHighlightText>
              )}
              {mayImprove && improveButton()}
            </View>
          </>
        )}
      </View>
      {!isTyping && isUnderstood(data) && (
        <>
          <TranslateToggle tone="dark" isOn={isShown} isLoading={isLoading} onPress={toggle} />
          <SaveButton data={data} translation={translation} onSaved={onSaved} />
        </>
      )}
    </ElementAnimation>
  );
});

const HIGHLIGHTS = { blue: { color: CommonColors.jade_green } };

const styles = StyleSheet.create({
  row: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: ratioW(4) },
  right: { alignSelf: 'flex-end' },
  avatar: {
    alignSelf: 'flex-start',
    width: ratioW(32),
    height: ratioW(32),
    marginRight: ratioW(4),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.gray5,
  },
  bubble: {
    flexShrink: 1,
    flexDirection: 'row',
    maxWidth: ratioW(251),
    paddingVertical: ratioW(12),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(24),
    overflow: 'hidden',
  },
  tutor: { backgroundColor: 'rgba(44, 47, 51, 0.75)' },
  learner: { backgroundColor: '#24D0A3CC' },
  dots: { width: ratioW(60), height: ratioW(30) },
  speaker: { paddingRight: ratioW(10) },
  texts: { flexShrink: 1 },
  text: { color: CommonColors.white },
  suggested: { fontSize: 14 },
  translation: { marginTop: ratioW(10) },
});
