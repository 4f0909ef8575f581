/** The time between two pings, in ms. The service closes a connection after five minutes without a message. */
const PING_PERIOD = 240_000;

interface ChannelHandlers {
  onOpen(): void;
  onMessage(text: string): void;
  onError(): void;
  onClose(code: number): void;
}

export interface WebSocketChannel {
  /** Sends the text and returns true, or returns false when the socket isn't open. */
  send(text: string): boolean;
  close(): void;
}

/** Opens a socket and keeps it alive with pings. */
export function createWebSocketChannel(url: string, handlers: ChannelHandlers): WebSocketChannel {
  const socket = new WebSocket(url);
  const send = (text: string) => {
    if (socket.readyState !== WebSocket.OPEN) return false;
    socket.send(text);
    return true;
  };
  const timer = setInterval(() => send(JSON.stringify({ '@type': 'PING' })), PING_PERIOD);

  socket.onopen = () => handlers.onOpen();
  socket.onmessage = ({ data }) => handlers.onMessage(data);
  socket.onerror = () => {
    clearInterval(timer);
    handlers.onError();
  };
  socket.onclose = ({ code }) => {
    clearInterval(timer);
    handlers.onClose(code);
  };
  return {
    send,
    close() {
      clearInterval(timer);
      socket.close();
    },
  };
}
