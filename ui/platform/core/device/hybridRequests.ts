import { Device } from '../shell/Device';
import { type HybridMessageRecord, HybridMessenger, hybridMessageKeys } from './HybridMessenger';

let lastId = -1;

/**
 * Makes a function that asks the page in the other window. It fulfils or rejects with what comes
 * back, and waits for that as long as it takes.
 */
export function createHybridRequest<Args extends unknown[], Answer = unknown>(name: string) {
  const keys = hybridMessageKeys(name);
  HybridMessenger.addSupportedMessages(name);

  return (...args: Args) =>
    new Promise<Answer>((resolve, reject) => {
      lastId += 1;
      const id = lastId;
      const handleAnswer = (message: HybridMessageRecord) => {
        if (message.id !== id) return;
        unsubscribe();
        if (message.key === keys.RESPONSE) resolve(message.args[0] as Answer);
        else reject(message.args[0]);
      };
      const unsubscribe = () => {
        HybridMessenger.unsubscribe(keys.RESPONSE, handleAnswer);
        HybridMessenger.unsubscribe(keys.ERROR, handleAnswer);
      };

      HybridMessenger.start();
      HybridMessenger.subscribe(keys.RESPONSE, handleAnswer);
      HybridMessenger.subscribe(keys.ERROR, handleAnswer);
      try {
        HybridMessenger.send(keys.REQUEST, id, ...args);
      } catch (error) {
        unsubscribe();
        reject(error);
      }
    });
}

/** Chooses, at each call, between the browser's way and the phone shell's. */
export function pickHybrid<Args extends unknown[], Result>(
  inBrowser: (...args: Args) => Result,
  inShell: (...args: Args) => Result,
) {
  return (...args: Args) => (Device.hybrid ? inShell : inBrowser)(...args);
}

/** Another page of the phone app holds this one in a frame, and the shell talks to that page only. */
export function isInHybridFrame() {
  return window.parent !== window && Device.hybrid;
}
