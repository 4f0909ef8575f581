import { newDebugger } from '../newDebugger';
import type { ExtensionRef } from './extensionRefs';
import { registerExtensionLookup } from './registerExtensionLookup';

interface RegistryOptions<Ref> {
  event: string;
  refs?: Ref[];
  /** Whether a reference is the one that a question asks for. */
  matches: (ref: Ref, payload: unknown) => boolean;
  /** The debug channel, and what it calls one reference and all of them. */
  log?: { channel: string; one: string; all: string };
}

/** The extensions that answer one event. */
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
