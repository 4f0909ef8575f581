import { newDebugger } from '../newDebugger';
import type { ExtensionRef } from './extensionRefs';
import { registerExtensionLookup } from './registerExtensionLookup';

interface RegistryOptions<Ref> {
  event: string;
  refs?: Ref[];
  /** Whether `ref` is the extension that is requested by `payload`. */
  matches: (ref: Ref, payload: unknown) => boolean;
  /** The debug channel's name, and the words for one and for several extensions in its messages. */
  log?: { channel: string; one: string; all: string };
}

/** The extensions that can be requested with one event. */
export class ExtensionRegistry<Ref extends ExtensionRef> {
  constructor(private readonly options: RegistryOptions<Ref>) {
    const { refs = [], log } = options;
    if (!log) return;
    const debug = newDebugger(log.channel);
    for (const { displayName } of refs) debug(`➕ Registering ${log.one} '${displayName}'`);
    debug(`${refs.length} ${log.all} been registered`);
  }

  configure() {
    const { event, refs = [], matches } = this.options;
    registerExtensionLookup({
      event,
      lookup: (payload) => refs.find((ref) => matches(ref, payload)),
    });
  }
}
