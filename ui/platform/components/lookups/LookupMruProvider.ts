import { useEffect, useState } from 'react';

type Id = number | string;

/** A record that the user has recently used. */
export interface MruEntry {
  object_id: Id;
  label: string;
}

export type MruListener = (list: readonly MruEntry[]) => void;

type Listen = (listener: MruListener) => void;

/** Stores recently used records, and has listeners for each kind, such as `onTimeOffMruUpdated`. */
export interface LookupMruProvider {
  getMru(): Promise<readonly MruEntry[]>;
  /** Adds a record that the user has just selected, and notifies the listeners. */
  addMruValue(entry: MruEntry): void;
  [on: `on${string}MruUpdated`]: Listen;
  [off: `off${string}MruUpdated`]: Listen;
}

const NONE: readonly MruEntry[] = [];

/** The recently used records, in the provider's order. */
export function useMruList(provider: LookupMruProvider | null | undefined, kind = '') {
  const [state, setState] = useState({ provider, list: NONE });
  useEffect(() => {
    if (!provider) return undefined;
    let isCurrent = true;
    const take: MruListener = (list) => {
      if (isCurrent) setState({ provider, list: list ?? NONE });
    };
    provider[`on${kind}MruUpdated`]?.(take);
    provider.getMru().then(take, (error) => console.error(error));
    return () => {
      isCurrent = false;
      provider[`off${kind}MruUpdated`]?.(take);
    };
  }, [provider, kind]);
  return state.provider === provider ? state.list : NONE;
}
