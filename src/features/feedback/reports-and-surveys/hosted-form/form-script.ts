/**
 * This script runs in the form's page. It reports when the thank-you page appears, and removes the website's
 * header and footer. It finds them by their class names, which the website may change at any time. The last
 * line is there because a phone's web view requires that the script ends with a value.
 */
export const FORM_SCRIPT = `(function () {
  var BARS = [
    ['footer-wrapperstyles__FooterWrapper-sc-12dpj1x-0', 'footer-wrapperstyles'],
    ['Header-sc-__sc-1v2wgw3-0', 'Header-sc-'],
  ];
  var hasTold = false;

  function find(attribute, marker) {
    return document.querySelectorAll('[' + attribute + '*="' + marker + '"]');
  }

  function look() {
    if (!hasTold && find('data-qa', 'thank-you-screen-visible').length === 1) {
      hasTold = true;
      window.ReactNativeWebView.postMessage(JSON.stringify({ success: true }));
    }
    BARS.forEach(function (markers) {
      var found = markers.map(function (marker) { return find('class', marker); });
      if (!found.some(function (bars) { return bars.length === 1; })) return;
      found.forEach(function (bars) { bars.forEach(function (bar) { bar.remove(); }); });
    });
  }

  new MutationObserver(look).observe(document, { childList: true, characterData: true, subtree: true });
  look();
})();
true;`;

/** Whether a message from the page says that the form has been sent. Pages also post other messages. */
export function tellsSubmission(message: string) {
  try {
    return JSON.parse(message).success === true;
  } catch {
    return false;
  }
}
