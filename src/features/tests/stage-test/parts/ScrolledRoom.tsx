import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  contentStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const VEIL = ['rgba(255, 255, 255, 0)', CommonColors.white];
/**
 * How much of the content may be hidden at the bottom before the arrow appears. No answer fits into so
 * little space, so the learner misses none.
 */
const SLACK = ratioW(16);

/**
 * Makes its content scroll if there is too little room, and then shows an arrow while there is more below.
 */
export function ScrolledRoom({ contentStyle, children }: Props) {
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(0);
  const [isAtEnd, setAtEnd] = useState(false);

  return (
    <View style={styles.room}>
      <ScrollView
        bounces={false}
        scrollEventThrottle={16}
        contentContainerStyle={contentStyle}
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
        onContentSizeChange={(_, height) => setLength(height)}
        onScroll={({ nativeEvent }) =>
          setAtEnd(nativeEvent.contentOffset.y + room > length - SLACK)
        }
      >
        {children}
      </ScrollView>
      {!isAtEnd && length > room + SLACK && (
        <Gradient angle={180} colors={VEIL} style={styles.veil}>
          <Icon name="down" size={ratioW(20)} color={CommonColors.gray4} />
        </Gradient>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1 },
  veil: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: ratioW(44),
    alignItems: 'center',
    justifyContent: 'flex-end',
    pointerEvents: 'none',
  },
});
