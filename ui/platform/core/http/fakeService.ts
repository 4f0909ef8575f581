import { vi } from 'vitest';

/**
 * For tests: responds to every request of the page, and returns the list of the requests.
 * `vi.restoreAllMocks` restores the network.
 */
export function fakeService(answer: (request: Request) => Response | Promise<Response>) {
  const requests: Request[] = [];
  vi.spyOn(globalThis, 'fetch').mockImplementation((input, init) => {
    const request = new Request(input, init);
    requests.push(request.clone());
    return new Promise((resolve, reject) => {
      request.signal.addEventListener('abort', () => reject(request.signal.reason));
      Promise.resolve(request).then(answer).then(resolve, reject);
    });
  });
  return requests;
}
