const {withMainActivity} = require('expo/config-plugins');

const START = 'super.onCreate(null)\n';

const FORGET = `// An app that Android brings back still has the notification or the link that once started it.
    if (savedInstanceState != null || (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0) {
      intent = android.content.Intent(android.content.Intent.ACTION_MAIN)
    }
    `;

/** Lets an app that was closed for want of memory start as if by its icon, and not follow an old notification again. */
module.exports = config =>
  withMainActivity(config, ({modResults, ...mod}) => {
    const {contents} = modResults;
    if (!contents.includes(START)) throw new Error('MainActivity no longer starts where old notifications are forgotten');
    const done = contents.includes('FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY');
    return {...mod, modResults: {...modResults, contents: done ? contents : contents.replace(START, FORGET + START)}};
  });
