import { useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import { ScrollView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { ratioW } from '#/theme/scale';

export interface ChatListHandle {
  scrollToEnd: () => void;
}

interface Props {
  ref?: Ref<ChatListHandle>;
  /** The newest row is brought into sight whenever the chat grows, or its room shrinks. */
  followsEnd?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  /** The rows. A chat has a few dozen at most, so all of them stay drawn and keep their state. */
  children: ReactNode;
}

export function ChatList({ ref, followsEnd = true, contentStyle, children }: Props) {
  const list = useRef<ScrollView>(null);
  const scrollToEnd = () => list.current?.scrollToEnd({ animated: true });
  const follow = () => followsEnd && scrollToEnd();
  useImperativeHandle(ref, () => ({ scrollToEnd }));

  return (
    <ScrollView
      ref={list}
      bounces={false}
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={[styles.rows, contentStyle]}
      onContentSizeChange={follow}
      onLayout={follow}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, alignSelf: 'stretch' },
  rows: { gap: ratioW(12), padding: ratioW(16) },
});
