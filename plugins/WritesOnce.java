package com.kovri.network;

import com.facebook.react.modules.network.NetworkingModule;
import java.io.IOException;
import okhttp3.ConnectionPool;
import okhttp3.Interceptor;
import okhttp3.MediaType;
import okhttp3.OkHttpClient;
import okhttp3.Request;
import okhttp3.RequestBody;
import okhttp3.Response;
import okio.BufferedSink;

/**
 * When a kept connection breaks, OkHttp sends its request again without a word, even one that the platform has carried
 * out: a second receipt, a second payment. A POST or PATCH therefore gets a new connection, at the price of a handshake,
 * and is sent once. Unanswered, it fails, and its queue or its user decides.
 */
public final class WritesOnce {
  private WritesOnce() {}

  public static void install() {
    NetworkingModule.setCustomClientBuilder(WritesOnce::guard);
  }

  private static void guard(OkHttpClient.Builder client) {
    ConnectionPool kept = client.build().connectionPool();
    client.addInterceptor(
        chain -> {
          Request request = chain.request();
          String method = request.method();
          if (!method.equals("POST") && !method.equals("PATCH")) return chain.proceed(request);
          kept.evictAll();
          return chain.proceed(request.newBuilder().method(method, new Write(request.body())).build());
        });
    client.addNetworkInterceptor(WritesOnce::attempt);
  }

  /** Runs each time that a request is about to go out on a connection. */
  private static Response attempt(Interceptor.Chain chain) throws IOException {
    Request request = chain.request();
    if (!(request.body() instanceof Write)) return chain.proceed(request);
    Write write = (Write) request.body();
    write.isRedirected = false;
    Response response = chain.proceed(request);
    write.isRedirected = response.code() == 307 || response.code() == 308;
    return response;
  }

  private static final class Write extends RequestBody {
    private final RequestBody body;
    boolean isRedirected;

    Write(RequestBody body) {
      this.body = body;
    }

    /** OkHttp asks after an attempt, before it makes another. */
    @Override
    public boolean isOneShot() {
      return !isRedirected;
    }

    @Override
    public MediaType contentType() {
      return body.contentType();
    }

    @Override
    public long contentLength() throws IOException {
      return body.contentLength();
    }

    @Override
    public void writeTo(BufferedSink sink) throws IOException {
      body.writeTo(sink);
    }
  }
}
