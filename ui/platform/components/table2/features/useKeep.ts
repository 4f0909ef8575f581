import { useState } from 'react';

/** Calls `make` for an object, and returns the cached result until one of the inputs changes. */
export type Keep = <Result>(
  source: object,
  inputs: readonly unknown[],
  make: () => Result,
) => Result;

function createKeep(): Keep {
  const kept = new WeakMap<object, { inputs: readonly unknown[]; result: unknown }>();
  return <Result>(source: object, inputs: readonly unknown[], make: () => Result) => {
    const last = kept.get(source);
    const isSame =
      last?.inputs.length === inputs.length &&
      inputs.every((input, index) => Object.is(input, last.inputs[index]));
    if (isSame) return last.result as Result;
    const result = make();
    kept.set(source, { inputs, result });
    return result;
  };
}

/** A cache for the rows that a table feature creates: each new row object would be rendered again. */
export const useKeep = () => useState(createKeep)[0];
