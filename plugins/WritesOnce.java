package com.kovri.network;

import com.facebook.react.modules.network.NetworkingModule;
import java.io.IOException;
import java.net.Socket;
import java.net.SocketTimeoutException;
import okhttp3.Connection;
import okhttp3.Interceptor;
import okhttp3.MediaType;
import okhttp3.Protocol;
import okhttp3.Request;
import okhttp3.RequestBody;
import okhttp3.Response;
import okhttp3.internal.http2.ErrorCode;
import okhttp3.internal.http2.StreamResetException;
import okio.BufferedSink;

/**
 * When a kept connection breaks, OkHttp sends its request again without a word, even one that the platform has carried
 * out: a second receipt, a second payment. Here a POST or PATCH is repeated only when it surely was not carried out.
 * Otherwise it fails as unanswered, and its queue or its user decides.
 */
public final class WritesOnce {
  private WritesOnce() {}

  public static void install() {
    NetworkingModule.setCustomClientBuilder(
        client -> client.addInterceptor(WritesOnce::mark).addNetworkInterceptor(WritesOnce::attempt));
  }

  /** Runs once for a request. */
  private static Response mark(Interceptor.Chain chain) throws IOException {
    Request request = chain.request();
    String method = request.method();
    if (!method.equals("POST") && !method.equals("PATCH")) return chain.proceed(request);
    return chain.proceed(request.newBuilder().method(method, new Write(request.body())).build());
  }

  /** Runs each time that a request is about to go out on a connection. */
  private static Response attempt(Interceptor.Chain chain) throws IOException {
    Request request = chain.request();
    if (!(request.body() instanceof Write)) return chain.proceed(request);
    Write write = (Write) request.body();
    write.mayHaveArrived = isOpen(chain.connection());
    if (!write.mayHaveArrived) close(chain.connection());
    try {
      Response response = chain.proceed(request);
      if (response.code() == 307 || response.code() == 308) write.mayHaveArrived = false;
      return response;
    } catch (StreamResetException reset) {
      if (reset.errorCode == ErrorCode.REFUSED_STREAM) write.mayHaveArrived = false;
      throw reset;
    }
  }

  /**
   * Many servers hang up after five idle seconds, and OkHttp looks only after ten. An idle HTTP/1 connection that is
   * still open has nothing to read. One of HTTP/2 has a reader of its own, which notices its end.
   */
  private static boolean isOpen(Connection connection) {
    if (connection.protocol() != Protocol.HTTP_1_1) return true;
    Socket socket = connection.socket();
    try {
      int timeout = socket.getSoTimeout();
      socket.setSoTimeout(1);
      try {
        socket.getInputStream().read();
        return false;
      } catch (SocketTimeoutException silence) {
        socket.setSoTimeout(timeout);
        return true;
      }
    } catch (IOException broken) {
      return false;
    }
  }

  /** Nothing can leave by a closed socket: the attempt fails, and OkHttp takes another connection. */
  private static void close(Connection connection) {
    try {
      connection.socket().close();
    } catch (IOException goodbyeUnheard) {
      // It is closed all the same.
    }
  }

  private static final class Write extends RequestBody {
    private final RequestBody body;
    boolean mayHaveArrived;

    Write(RequestBody body) {
      this.body = body;
    }

    /** OkHttp asks after an attempt, before it makes another. */
    @Override
    public boolean isOneShot() {
      return mayHaveArrived;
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
      // The file in a form can be read only once: a closed socket must fail before it is touched.
      if (!mayHaveArrived) sink.flush();
      body.writeTo(sink);
    }
  }
}
