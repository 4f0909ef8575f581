import { useState } from 'react';

/** Makes something of an object, and gives the same again until one of the other inputs has changed. */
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

/** Rows are drawn anew when their record is another one, so each feature keeps what it has made of a row. */
export const useKeep = () => useState(createKeep)[0];
