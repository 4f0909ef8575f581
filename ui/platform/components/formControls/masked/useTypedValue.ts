import { useInsertionEffect, useRef, useState } from 'react';

interface TypedValueOptions<Value> {
  /** What the owner holds. */
  value: Value;
  /** What has been typed already when the field appears. */
  firstText?: string;
  /** How the field shows a value while nobody types. */
  write(value: Value): string;
  /** What a text stands for while it is typed, in a field that had another value before. */
  read(text: string, before: Value): Value;
  /** What it stands for once the field is left, when that may be something else. */
  finish?(text: string, before: Value): Value;
  /** The owner hears of a change only when the field is left. */
  isReportedLate?: boolean;
  /** A text that stands for nothing stays when the field is left, instead of going. */
  isUnreadKept?: boolean;
  report(value: Value): void;
}

interface TypedState<Value> {
  given: Value;
  /** What the owner has heard of last; it may store that later, or in another form. */
  value: Value;
  /** What was reported while typing and hasn't come back yet: an owner may store it late. */
  awaited: readonly Value[];
  /** What is being typed, and the value before that; nothing once the field was left. */
  typing?: { text: string; before: Value };
}

/**
 * The text of a field that stands for a value. What is typed stays as it is for as long as it means
 * the value; a field that one only passes through changes nothing.
 */
export function useTypedValue<Value>(options: TypedValueOptions<Value>) {
  const { value: given, write, isReportedLate, report } = options;
  // The text from before means the value from before, of which it may not show all decimals.
  const read: typeof options.read = (text, before) =>
    text === write(before) ? before : options.read(text, before);
  const finish: typeof options.read = (text, before) =>
    text === write(before) ? before : (options.finish ?? options.read)(text, before);
  const [state, setState] = useState<TypedState<Value>>(() => ({
    given,
    value: given,
    awaited: [],
    typing: options.firstText ? { text: options.firstText, before: given } : undefined,
  }));
  let current = state;
  if (!Object.is(given, state.given)) {
    const { typing } = state;
    const place = state.awaited.findIndex((reported) => write(reported) === write(given));
    const awaited = place < 0 ? [] : state.awaited.slice(place + 1);
    const isMeant = place >= 0 || (typing && Object.is(read(typing.text, typing.before), given));
    current = {
      given,
      value: place < 0 ? given : state.value,
      awaited,
      typing: isMeant ? typing : undefined,
    };
    setState(current);
  }

  // Several changes may come before the next drawing.
  const latest = useRef(current);
  useInsertionEffect(() => {
    latest.current = current;
  });
  const change = (value: Value, typing?: TypedState<Value>['typing']) => {
    const previous = latest.current;
    const isNew = !Object.is(value, previous.value);
    const awaited = isNew ? [...previous.awaited, value] : previous.awaited;
    latest.current = { ...previous, value, awaited, typing };
    setState(latest.current);
    if (isNew) report(value);
  };

  const { value, typing } = current;
  return {
    text: typing ? typing.text : write(value),
    isTyping: typing !== undefined,
    /** What the text stands for, whether the owner knows it yet or not. */
    value: typing ? read(typing.text, typing.before) : value,
    before: typing ? typing.before : value,
    /** Takes what the field holds now; an unfinished piece of an input method is no value yet. */
    type(text: string, isComposing = false) {
      const { value: known, typing: { before } = { before: known } } = latest.current;
      change(isComposing || isReportedLate ? known : read(text, before), { text, before });
    },
    /** Makes a value of what was typed. Until the field is left, the text stays if it means just that. */
    settle(isLeft = true) {
      const { typing: typed } = latest.current;
      if (!typed) return;
      // What comes from now on may be the value of another record.
      latest.current = { ...latest.current, awaited: [] };
      const next = finish(typed.text, typed.before);
      const isKept = options.isUnreadKept && write(next) === '';
      const isMeant = Object.is(next, read(typed.text, typed.before));
      change(next, isKept || (isMeant && !isLeft) ? typed : undefined);
    },
    /** Takes a value that wasn't typed. */
    set: (next: Value) => change(next),
  };
}

export type TypedValue = Pick<
  ReturnType<typeof useTypedValue<unknown>>,
  'text' | 'isTyping' | 'type' | 'settle'
>;
