import { useInsertionEffect, useRef, useState } from 'react';

interface TypedValueOptions<Value> {
  /** What the owner holds. */
  value: Value;
  /** How the field shows a value while nobody types. */
  write(value: Value): string;
  /** What a text stands for while it is typed. */
  read(text: string): Value;
  /** What it stands for once the field is left, when that may be something else. */
  finish?(text: string): Value;
  /** The owner hears of a change only when the field is left. */
  isReportedLate?: boolean;
  report(value: Value): void;
}

interface TypedState<Value> {
  given: Value;
  value: Value;
  /** What has been typed; nothing before that, and after the field was left. */
  text?: string;
}

/**
 * The text of a field that stands for a value. What is typed stays as it is for as long as it means
 * the value; a field that one only passes through changes nothing.
 */
export function useTypedValue<Value>(options: TypedValueOptions<Value>) {
  const { value: given, write, read, finish = read, isReportedLate, report } = options;
  const [state, setState] = useState<TypedState<Value>>({ given, value: given });
  let current = state;
  if (!Object.is(given, state.given)) {
    const isMeant = state.text !== undefined && Object.is(read(state.text), given);
    current = { given, value: given, text: isMeant ? state.text : undefined };
    setState(current);
  }

  // Several changes may come before the next drawing.
  const latest = useRef(current);
  useInsertionEffect(() => {
    latest.current = current;
  });
  const change = (value: Value, text?: string) => {
    const previous = latest.current;
    latest.current = { ...previous, value, text };
    setState(latest.current);
    if (!Object.is(value, previous.value)) report(value);
  };

  return {
    text: current.text ?? write(current.value),
    /** Takes what the field holds now; an unfinished piece of an input method is no value yet. */
    type(text: string, isComposing = false) {
      change(isComposing || isReportedLate ? latest.current.value : read(text), text);
    },
    /** Makes a value of what was typed; the text stays as it is when the field isn't left yet. */
    settle(isLeft = true) {
      const { text } = latest.current;
      if (text !== undefined) change(finish(text), isLeft ? undefined : text);
    },
  };
}

export type TypedValue = Pick<ReturnType<typeof useTypedValue>, 'text' | 'type' | 'settle'>;
