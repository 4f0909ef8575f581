import { newDebugger } from '../newDebugger';
import type { ExtensionRef } from './extensionRefs';
import { registerExtensionLookup } from './registerExtensionLookup';

interface RegistryOptions<Ref> {
  event: string;
  refs?: Ref[];
  /** Whether the report layout or other extension `ref` is the one that the client's code has requested. */
  matches: (ref: Ref, payload: unknown) => boolean;
  /** For debug messages: the channel, and names for the extensions, such as "layout" and "layouts have". */
  log?: { channel: string; one: string; all: string };
}

/** Extensions of one type, such as report layouts, which the client's code requests with an event. */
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
