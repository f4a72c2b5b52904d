import { Linking, type StyleProp, type ViewStyle } from 'react-native';
import { WebView, type WebViewMessageEvent } from 'react-native-webview';

export interface WebPageProps {
  /** An address that has been checked. */
  url: string;
  /** What a screen reader calls its frame in a browser; the page's host when absent. */
  title?: string;
  style?: StyleProp<ViewStyle>;
  onLoaded: () => void;
  onFailed: () => void;
  /** Only with this can the page talk to the app. */
  bridge?: {
    /** Runs in the page once it has loaded, where `canInjectScript`. */
    script: string;
    onMessage: (text: string) => void;
  };
}

/** Links to anything else, such as a telephone number, go to the system. */
const staysInside = (address: string, page: string) =>
  /^(https|about):/i.test(address) || address.startsWith(new URL(page).origin);

/** Unasked: Android would say of all but web addresses that nothing opens them. */
const openOutside = (address: string) => void Linking.openURL(address).catch(() => {});

/** The pages below this status have something of their own to say. */
const SERVER_FAILURE = 500;
/** But none from this status on will ever send what the app listens for. */
const REFUSAL = 400;

/**
 * A page from the net inside a screen. The toolkit opens its bridge for any view that listens to
 * messages, so this one listens only when it is asked to.
 */
export function WebPage({ url, style, onLoaded, onFailed, bridge }: WebPageProps) {
  return (
    <WebView
      source={{ uri: url }}
      // The view's own list would ask the system before it hands a link over.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url: next }) => {
        const isInside = staysInside(next, url);
        if (!isInside) openOutside(next);
        return isInside;
      }}
      // Else Android opens what asks for a window of its own where nobody sees it.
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

/** Whether a page may stay blank here because its site forbids to be framed. */
export const isFrameRefusable = false;

/** Whether a script of ours can run in the page. Where not, the page must speak up by itself. */
export const canInjectScript: boolean = true;
