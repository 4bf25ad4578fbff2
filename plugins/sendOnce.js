/**
 * Sets up the phone's HTTP client by adding Kotlin to the main application, right after its
 * parent's start. The exported plugin finds that line, checks whether the client is already there,
 * and returns the file's text with or without the addition.
 */
const {withMainApplication} = require('expo/config-plugins');

/**
 * The line break belongs to it, so the snippet begins on a line of its own.
 */
const START = 'super.onCreate()\n';

/**
 * A one-shot body is what keeps OkHttp from transmitting it again; requests without one go through
 * as they are.
 */
const CLIENT = `    // When a connection breaks, the client would send a request again by itself, and a payment would go out twice.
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
        .build()
    })
`;

/** Lets the phone send every request that has a body once at the most, and leave dead connections. */
module.exports = config =>
  withMainApplication(config, ({modResults, ...mod}) => {
    const {contents} = modResults;
    if (!contents.includes(START)) throw new Error('MainApplication no longer starts where the HTTP client is set up');
    // One word of the snippet serves as the mark that it's in place, so repeated runs don't add it
    // twice.
    const done = contents.includes('isOneShot');
    return {...mod, modResults: {...modResults, contents: done ? contents : contents.replace(START, START + CLIENT)}};
  });
