import { Linking, type StyleProp, type ViewStyle } from 'react-native';
import { WebView, type WebViewMessageEvent } from 'react-native-webview';

export interface WebPageProps {
  /** Must have been checked already, for example by `isSafeAddress`. */
  url: string;
  /** The frame's name for screen readers in a browser. Defaults to the page's host. */
  title?: string;
  style?: StyleProp<ViewStyle>;
  onLoaded: () => void;
  onFailed: () => void;
  /** Lets the page send messages to the app. Without it, the page can't. */
  bridge?: {
    /** Runs in the page once it has loaded, if `canInjectScript`. */
    script: string;
    onMessage: (text: string) => void;
  };
}

/** Whether a link opens inside this view. Any other, such as a telephone number, is opened by the system. */
const staysInside = (address: string, page: string) =>
  /^(https|about):/i.test(address) || address.startsWith(new URL(page).origin);

/** Has the system open a link. On Android, `canOpenURL` would say no to all but web addresses. */
const openOutside = (address: string) => void Linking.openURL(address).catch(() => {});

/** The lowest HTTP status that counts as a failure. Below it, as with "not found", the page is shown. */
const SERVER_FAILURE = 500;
/** The same if the app waits for a message from the page, which an error page never sends. */
const REFUSAL = 400;

/**
 * Shows a web page inside a screen. The web view lets a page send messages as soon as it has an `onMessage`,
 * so it gets one only with a `bridge`.
 */
export function WebPage({ url, style, onLoaded, onFailed, bridge }: WebPageProps) {
  return (
    <WebView
      source={{ uri: url }}
      // Lets `onShouldStartLoadWithRequest` decide about every link. The view's own list would first ask the
      // system whether it can open the link.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url: next }) => {
        const isInside = staysInside(next, url);
        if (!isInside) openOutside(next);
        return isInside;
      }}
      // Links for a new browser window. Otherwise Android would open them where nobody sees them.
      onOpenWindow={({ nativeEvent }) => openOutside(nativeEvent.targetUrl)}
      overScrollMode="never"
      style={style}
      injectedJavaScript={bridge?.script}
      onMessage={
        bridge && (({ nativeEvent }: WebViewMessageEvent) => bridge.onMessage(nativeEvent.data))
      }
      onLoad={onLoaded}
      onError={onFailed}
      onHttpError={({ nativeEvent }) => {
        if (nativeEvent.statusCode >= (bridge ? REFUSAL : SERVER_FAILURE)) onFailed();
      }}
    />
  );
}

/** Whether a page may stay blank because its site forbids showing it in a frame. */
export const isFrameRefusable = false;

/** Whether the page can run the script of a `bridge`. If not, it has to send its messages by itself. */
export const canInjectScript: boolean = true;
