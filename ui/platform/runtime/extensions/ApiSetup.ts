import { newDebugger } from '../newDebugger';
import { $headers } from '../stores/headers';

/** Adds the headers that every request carries from now on. */
export class ApiSetup {
  constructor(private readonly headers: Record<string, string> = {}) {}

  configure() {
    const debug = newDebugger('Setup::API');
    for (const [name, value] of Object.entries(this.headers)) {
      debug(`Setting header '${name}': '${value}'`);
    }
    $headers.set({ ...$headers.get(), ...this.headers });
  }
}
