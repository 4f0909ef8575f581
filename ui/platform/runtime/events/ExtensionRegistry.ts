import { newDebugger } from '../stores/newDebugger';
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
  private readonly refs: Ref[];

  constructor(private readonly options: RegistryOptions<Ref>) {
    const { refs = [], log } = options;
    this.refs = refs;
    if (!log) return;
    const debug = newDebugger(log.channel);
    for (const { displayName } of refs) debug(`➕ Registering ${log.one} '${displayName}'`);
    debug(`${refs.length} ${log.all} been registered`);
  }

  configure() {
    const { event, matches } = this.options;
    registerExtensionLookup({
      event,
      lookup: (payload) => this.refs.find((ref) => matches(ref, payload)),
    });
  }
}
