const { CodeGenerator, withMainActivity } = require('expo/config-plugins');

const FORGET = `    if (savedInstanceState != null ||
        intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0) {
      intent = android.content.Intent()
    }`;

const OFFER_AGAIN = `  override fun onNewIntent(intent: android.content.Intent) {
    if (!reactActivityDelegate.onNewIntent(intent)) {
      window.decorView.postDelayed({ onNewIntent(intent) }, 50)
    }
  }
`;

/**
 * Lets Android open each link and push that the learner taps exactly once.
 *
 * - When the learner comes back to the app after Android has closed it, Android hands over the link or push
 *   that had started it before. We remove that one.
 * - If the learner comes back by tapping a new one, Android hands it over while the app still looks for its
 *   scripts. The app drops whatever comes that early, so we offer it again until the app takes it.
 */
module.exports = (config) =>
  withMainActivity(config, (mod) => {
    const insert = (tag, newSrc, anchor, offset) => {
      const { contents: src } = mod.modResults;
      const place = { tag, newSrc, anchor, offset, comment: '//' };
      mod.modResults.contents = CodeGenerator.mergeContents({ src, ...place }).contents;
    };
    insert('forget-old-taps', FORGET, /super\.onCreate\(/, 0);
    insert('offer-new-taps', OFFER_AGAIN, /^class MainActivity/, 1);
    return mod;
  });
