import { Device } from '../shell/Device';
import { type HybridMessageRecord, HybridMessenger, hybridMessageKeys } from './HybridMessenger';

let lastId = -1;

/**
 * Makes a function that sends a request to the page that embeds this page, or is embedded in it. Its promise
 * settles with the response, however long that takes.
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

/** Chooses between a browser's function and a phone shell's at each call. */
export function pickHybrid<Args extends unknown[], Result>(
  inBrowser: (...args: Args) => Result,
  inShell: (...args: Args) => Result,
) {
  return (...args: Args) => (Device.hybrid ? inShell : inBrowser)(...args);
}

/** Whether another page of the phone app embeds this page. The phone shell talks to that page only. */
export function isInHybridFrame() {
  return window.parent !== window && Device.hybrid;
}
