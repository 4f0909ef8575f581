import { useMemo } from 'react';

/** A record with fixed names that is built for each render: the first one that holds the same values. */
export const useStable = <Values extends object>(values: Values): Values =>
  // biome-ignore lint/correctness/useExhaustiveDependencies: the values are all that it depends on.
  useMemo(() => values, Object.values(values));
