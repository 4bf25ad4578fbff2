/**
 * Changes the generated Android project by putting Kotlin text before known lines of its main
 * application and main activity. The snippets are built while the module loads, with the hosts
 * from the public settings written into the network one. A shared helper turns each snippet into a
 * config plugin, and the exported function wraps the config in all four. The text is matched
 * literally, so a template that words those lines differently stops the build.
 */
const {withMainActivity, withMainApplication} = require('expo/config-plugins');

/** The app's own servers may stand anywhere, also beside a developer's phone. */
const own = Object.entries(process.env).flatMap(([name, value]) =>
  name.startsWith('EXPO_PUBLIC_') && URL.canParse(value) ? [new URL(value).hostname] : [],
);

/**
 * The first interceptor wraps a body as one-shot, which OkHttp doesn't transmit again; requests
 * without a body pass unchanged. The second runs once a connection stands, as only then the
 * address is known. It refuses a private address if the host is a dotted name outside the app's
 * own, or differs from the host first asked for. So an own host may be private when asked
 * directly, but not when a redirect leads to it. Behind a proxy the address would be the proxy's,
 * so only direct routes are judged.
 */
const CLIENT = `// When a connection breaks, the client would send a request again by itself, and a payment would go out twice.
    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory(com.facebook.react.modules.network.OkHttpClientFactory {
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder()
        // Without these, requests go on waiting on a connection that died in a dead spot.
        .connectTimeout(15, java.util.concurrent.TimeUnit.SECONDS)
        .pingInterval(15, java.util.concurrent.TimeUnit.SECONDS)
        .addInterceptor(okhttp3.Interceptor { chain ->
          val request = chain.request()
          val body = request.body
          if (body == null) chain.proceed(request)
          else chain.proceed(request.newBuilder().method(request.method, object : okhttp3.RequestBody() {
            override fun contentType(): okhttp3.MediaType? = body.contentType()
            override fun contentLength(): Long = body.contentLength()
            override fun isOneShot(): Boolean = true
            override fun writeTo(sink: okio.BufferedSink) = body.writeTo(sink)
          }).build())
        })
        // Whoever writes a link decides where its page sends the phone on to, and which address its name stands for: none in the network that the phone is in.
        .addNetworkInterceptor(okhttp3.Interceptor { chain ->
          val request = chain.request()
          val route = chain.connection()?.route()
          val address = route?.socketAddress?.address
          val within = address != null && (address.isSiteLocalAddress || address.isLoopbackAddress || address.isLinkLocalAddress || address.isAnyLocalAddress)
          val host = request.url.host
          val named = '.' in host && host.last().isLetter() && host !in setOf<String>(${[...new Set(own)]
            .filter(Boolean)
            .map(host => JSON.stringify(host))
            .join(', ')})
          if (within && route?.proxy?.type() == java.net.Proxy.Type.DIRECT && (named || host != chain.call().request().url.host)) throw java.io.IOException("Led to a private address")
          chain.proceed(request)
        })
        .build()
    })
`;

/**
 * It has to run before the activity's own start, so that whatever reads the intent from there on
 * finds a plain launch. Saved state means that Android rebuilt the activity; the flag means that
 * it was opened from the list of recent apps.
 */
const FORGET = `// An app that Android brings back still has the notification or the link that once started it.
    if (savedInstanceState != null || (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0) {
      intent = android.content.Intent(android.content.Intent.ACTION_MAIN)
    }
`;

/**
 * The intent is stored before the parent hears of it, so that code asking the activity for its
 * intent gets the new one.
 */
const RENEW = `// Of a link that wakes a closed app Android tells only here; the app asks for it later.
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`;

/** Its name is only known here; should the package give it another one, the build is to fail. */
const PLAYER = 'FullscreenPlayerActivity';
// Only looks the path up and loads nothing; a missing file throws while the plugin loads, before
// the project is touched.
require.resolve(`expo-video/android/src/main/java/expo/modules/video/${PLAYER}.kt`);

/**
 * Activities are told apart by their simple class name, and the flag is set as soon as one is
 * created. The empty methods are there because the interface demands them.
 */
const GUARD = `// A video that fills the phone has a window of its own, which the ban on pictures of the app's screen doesn't reach.
    registerActivityLifecycleCallbacks(object : android.app.Application.ActivityLifecycleCallbacks {
      override fun onActivityCreated(activity: android.app.Activity, state: android.os.Bundle?) {
        if (activity.javaClass.simpleName == "${PLAYER}") activity.window.addFlags(android.view.WindowManager.LayoutParams.FLAG_SECURE)
      }
      override fun onActivityStarted(activity: android.app.Activity) {}
      override fun onActivityResumed(activity: android.app.Activity) {}
      override fun onActivityPaused(activity: android.app.Activity) {}
      override fun onActivityStopped(activity: android.app.Activity) {}
      override fun onActivitySaveInstanceState(activity: android.app.Activity, state: android.os.Bundle) {}
      override fun onActivityDestroyed(activity: android.app.Activity) {}
    })
`;

/** Puts code before a line of one of the project's files, once. */
const before = (withFile, line, code) => config =>
  withFile(config, ({modResults, ...mod}) => {
    const {contents} = modResults;
    // Replacing a line that isn't there would change nothing and say nothing, so the build stops
    // instead.
    if (!contents.includes(line))
      throw new Error(`The Android project has no line "${line}" any more, before which the app's own code belongs`);
    // The whole snippet is looked for, so a second run over the same file adds nothing. The line's
    // old indentation ends up before the snippet's first line, which is why snippets start without
    // any and the line gets four new spaces.
    return {
      ...mod,
      modResults: {...modResults, contents: contents.includes(code) ? contents : contents.replace(line, `${code}    ${line}`)},
    };
  });

/**
 * This snippet and the next share a line to stand before. Neither contains that line, so each
 * finds it whichever goes in first.
 */
const sendOnce = before(withMainApplication, 'super.onCreate()', CLIENT);
const guardVideos = before(withMainApplication, 'super.onCreate()', GUARD);
const startAfresh = before(withMainActivity, 'super.onCreate(null)', FORGET);
/**
 * This one is a whole method, so it stands before the declaration of onCreate and not inside it.
 */
const hearLinks = before(withMainActivity, 'override fun onCreate(', RENEW);

/**
 * Lets the phone send every request that has a body once at the most, leave dead connections, start without following an
 * old notification again, know the newest link, and take no pictures of the course's videos.
 */
module.exports = config => hearLinks(startAfresh(guardVideos(sendOnce(config))));
