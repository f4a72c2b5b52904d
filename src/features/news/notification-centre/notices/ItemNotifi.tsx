/*
 * Draws one notice: an icon that depends on `is_open`, a text that a press unfolds, and a picture
 * and a button if the item calls for them. The unfolded state is local, while the press also goes
 * to `onPressItem`, whose owner can hand back a changed item. `destinationOf` turns the item into
 * the button's action, and without an action no button is drawn. The button lies outside the
 * pressable part, so using it neither unfolds the notice nor calls `onPressItem`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { GlobalImage } from '#/components/loaders/GlobalImage';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { openCampaignPage } from '#/features/account/campaigns/destination';
import { useSingleAction } from '#/hooks/single-action';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { NotiCampaign } from '../records';

/** Opens the tab that a notice leads to. Unknown tabs lead to the Learn tab. */
function openTab(tab: string) {
  if (tab === 'tab_gym') navigate(SCREEN_NAME.GYM_SCREEN);
  else if (tab === 'tab_dict') navigate(SCREEN_NAME.DICTIONARY_SCREEN);
  else navigate(SCREEN_NAME.HOME_SCREEN);
}

/**
 * What a notice opens: its address, or its tab if it has no address. With an empty address, it opens
 * nothing.
 */
function destinationOf({ post_url, router_button_tab }: NotiCampaign) {
  // An address wins: with both an address and a tab, the tab is ignored.
  if (post_url) return () => void openCampaignPage(post_url);
  // Only a missing address lets the tab count. With `post_url: ''` and 'tab_gym', the test above
  // fails because the text is empty, and this one because it is not undefined, so the notice gets
  // no button.
  if (post_url === undefined && router_button_tab) return () => openTab(router_button_tab);
  return undefined;
}

interface Props {
  item: NotiCampaign;
  /** The background of the icon once the notice has been read. */
  readColor: string;
  /**
   * Gets the item as it was drawn, so `is_open` still tells its state before the press.
   */
  onPressItem: (item: NotiCampaign) => void;
}

/** A notice. A press expands or collapses it, and a button opens what it is about. @public */
export function ItemNotifi({ item, readColor, onPressItem }: Props) {
  // Each notice unfolds by itself, and starts with its content cut to one line.
  const [isExpanded, setExpanded] = useState(false);
  const { singleAction } = useSingleAction();
  const { title, content, created_at, banner_url, is_open } = item;
  const open = destinationOf(item);

  return (
    <View style={styles.card}>
      <Pressable
        expanded={isExpanded}
        activeOpacity={0.7}
        style={styles.notice}
        onPress={() => {
          // Works from the latest state, so two quick presses unfold the notice and fold it again.
          setExpanded((was) => !was);
          // Called on folding as well as unfolding, so the receiver has to cope with repeats for
          // the same notice.
          onPressItem(item);
        }}
      >
        <View style={styles.head}>
          {is_open ? (
            <View style={[styles.icon, { backgroundColor: readColor }]}>
              <Icon name="bell" size={ratioW(22)} color={CommonColors.gray11} />
            </View>
          ) : (
            <View role="img" aria-label="Chưa đọc" style={[styles.icon, styles.unread]}>
              <Icon filled name="bell" size={ratioW(22)} color={CommonColors.orange} />
            </View>
          )}
          <View style={styles.titles}>
            <Text size={16} weight="semibold" style={styles.title}>
              {title}
            </Text>
            <Text size={13} style={styles.date}>
              {created_at}
            </Text>
          </View>
        </View>
        <Text size={14} numberOfLines={isExpanded ? undefined : 1} style={styles.content}>
          {content}
        </Text>
        {!!banner_url && <Banner key={banner_url} address={banner_url} />}
      </Pressable>
      {open && (
        <GlobalButton
          isLinear
          text="Tìm hiểu ngay"
          containerStyle={styles.button}
          onPress={() => singleAction(open)}
        />
      )}
    </View>
  );
}

/** The notice's picture. It disappears if it fails to load. */
function Banner({ address }: { address: string }) {
  // Stays set as long as this banner is mounted. The parent uses the address as the key, so a new
  // address mounts a new banner, which tries to load again.
  const [hasFailed, setFailed] = useState(false);
  if (hasFailed) return null;
  return (
    <GlobalImage source={{ uri: address }} style={styles.banner} onError={() => setFailed(true)} />
  );
}

/**
 * Serves as width and height, and half of it as the corner radius, which makes the icon's
 * background a circle.
 */
const ICON = ratioW(44);

const styles = StyleSheet.create({
  card: { padding: ratioW(16) },
  notice: { gap: ratioW(12) },
  head: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  icon: {
    width: ICON,
    height: ICON,
    borderRadius: ICON / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  unread: {
    backgroundColor: CommonColors.orange5,
    boxShadow: `0 2px 6px ${CommonColors.shadow}`,
  },
  titles: { flex: 1, gap: ratioW(2) },
  title: { lineHeight: ratioW(22), color: CommonColors.text1 },
  date: { lineHeight: ratioW(18), color: CommonColors.gray4 },
  content: { lineHeight: ratioW(21), color: CommonColors.text2 },
  banner: { width: '100%', aspectRatio: 122 / 99, borderRadius: 10 },
  button: { width: '100%', marginTop: ratioW(16) },
});
