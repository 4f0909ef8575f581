/*
 * Connects a test to a WebSocket server and resolves once the socket is open. Messages arrive as
 * JSON text and are parsed before they are kept.
 */
import { WebSocket } from 'ws';

/** Opens a socket that collects all messages in `heard`. */
export async function openSocket(address: string) {
  const socket = new WebSocket(address);
  const heard: { '@type': string; headers?: object; body?: Record<string, unknown> }[] = [];
  const closed = new Promise<number>((resolve) => socket.on('close', resolve));
  socket.on('message', (data) => heard.push(JSON.parse(String(data))));
  // The listeners above are attached before this wait, so a message or close right after opening
  // isn't missed.
  await new Promise((resolve) => socket.on('open', resolve));
  const send = (type: string, destination: string, body?: unknown) =>
    socket.send(
      JSON.stringify({ '@type': type, headers: { destination, 'sub-id': destination }, body }),
    );
  return { heard, closed, send };
}
