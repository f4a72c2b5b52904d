/*
 * Shows one campaign at a time in a popup that other code opens through `PopupUpdateRef`. `onShow`
 * stores the campaign and its options in state and opens the window. A press on the banner then
 * either closes the popup and opens a route, or opens a web or store page and leaves the popup up.
 * Navigation waits for the window's `onClose`, with the route kept in a ref in between.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { PopupUpdateRef } from '#/components/overlay-refs';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { GlobalPopup, type GlobalPopupHandle } from '#/components/windows/GlobalPopup';
import { isDebugBuild } from '#/constants/settings';
import { useSingleAction } from '#/hooks/single-action';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { openCampaignPage, openCampaignRoute } from '../destination';
import { readNotiCampaign, type Campaign } from '../requests';
import { Banner } from './Banner';

type Kind = NonNullable<Campaign['type']>;

declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    PopupUpdateRef: {
      onShow: (campaign: Campaign, isShowLater?: boolean, kind?: Kind) => void;
      /** Called when the learner presses "Để sau" (later). */
      callBackLaterRef: { current: () => void };
    };
  }
}

/**
 * `campaign` is undefined until the first `onShow`, so the texts and the banner have to cope
 * without one.
 */
interface Showing {
  campaign?: Campaign;
  isShowLater: boolean;
  kind: Kind;
}

/** Announces a newer version of the app, or invites the learner to one of its screens. */
export default function PopupUpdate() {
  const dispatch = useDispatch();
  const { singleAction } = useSingleAction();
  const popup = useRef<GlobalPopupHandle>(null);
  // A ref and not state, so that other code can replace the function without a render. It stays in
  // place for later campaigns until it is replaced again.
  const callBackLaterRef = useRef(() => {});
  /** The route that opens when the popup has closed. */
  const destination = useRef<string>(undefined);
  const [{ campaign, isShowLater, kind }, setShowing] = useState<Showing>({
    isShowLater: true,
    kind: 'ROUTE',
  });

  // The options default to a route campaign that can be put off, so `onShow(campaign)` alone is
  // enough for an invitation.
  useImperativeHandle(PopupUpdateRef, () => ({
    onShow(next, isNextShowLater = true, nextKind = 'ROUTE') {
      // Forgets a route left by a campaign that was pressed but had not finished closing.
      // Otherwise closing the new popup would open the old route.
      destination.current = undefined;
      setShowing({ campaign: next, isShowLater: isNextShowLater, kind: nextKind });
      popup.current?.onShow();
    },
    callBackLaterRef,
  }));

  // An offer is meant for one learner, so it closes after a sign-in or sign-out. A required update stays
  // open.
  const learner = useSelector(({ user }) => user.access_token);
  // An effect event sees the current `isShowLater` without making it a dependency, so changing
  // that option does not itself close the popup.
  const closeOffer = useEffectEvent(() => {
    if (isShowLater) popup.current?.onClose();
  });
  // The work is in the cleanup, which is skipped on the first mount and runs when the token
  // changes, for example from "a" to "". It also runs on unmount.
  useEffect(() => () => closeOffer(), [learner]);

  function onPressBanner() {
    if (!campaign) return;
    const { id, router_button_tab, post_url } = campaign;
    // Sent for both kinds, even if the campaign has no route or address to open.
    dispatch(readNotiCampaign({ data: { id } }));
    if (kind === 'ROUTE' && router_button_tab) {
      destination.current = router_button_tab;
      popup.current?.onClose();
    } else if (kind === 'UPDATE' && post_url) {
      // The popup is not closed here, so a learner who comes back without updating still finds it.
      void openCampaignPage(post_url);
    }
  }

  // Runs however the popup was closed. Only a press on the banner sets a route, so putting the
  // campaign off leads nowhere, and clearing the route stops the next closing from opening it
  // again.
  function onClose() {
    if (destination.current) openCampaignRoute(destination.current);
    destination.current = undefined;
  }

  // With `isShowLater` false, both the later button and closing by a press outside are turned off.
  // `singleAction` keeps a quick second press from opening the page twice.
  return (
    <GlobalPopup
      ref={popup}
      isShowButtonOk={false}
      isShowLater={isShowLater}
      closeWhenClickOutside={isShowLater}
      callBackLater={() => callBackLaterRef.current()}
      onClose={onClose}
      renderContainer={
        <View style={[styles.block, !isShowLater && styles.lastBlock]}>
          <Text size={20} weight="semibold" style={styles.title}>
            {campaign?.title}
          </Text>
          <Text size={16} style={styles.content}>
            {campaign?.content}
          </Text>
          <Pressable
            label={kind === 'UPDATE' ? 'Cập nhật' : 'Xem ngay'}
            onPress={() => singleAction(onPressBanner)}
          >
            <Banner key={campaign?.banner_url} address={campaign?.banner_url} />
          </Pressable>
          {isDebugBuild && (
            <Pressable style={styles.close} onPress={() => popup.current?.onClose()}>
              <Text weight="semibold" style={styles.closeText}>
                Close
              </Text>
            </Pressable>
          )}
        </View>
      }
    />
  );
}

/**
 * `lastBlock` adds space at the bottom when no later button follows the content.
 */
const styles = StyleSheet.create({
  block: { marginHorizontal: ratioW(16), alignItems: 'center' },
  lastBlock: { marginBottom: 20 },
  title: { lineHeight: ratioW(30), textAlign: 'center', color: CommonColors.gray2 },
  content: {
    marginTop: ratioH(8),
    marginBottom: ratioW(20),
    textAlign: 'center',
    color: CommonColors.gray1,
  },
  close: {
    position: 'absolute',
    top: 20,
    right: 20,
    padding: 10,
    borderRadius: 10,
    backgroundColor: CommonColors.green,
  },
  closeText: { color: CommonColors.white },
});
