import { useInsertionEffect, useRef, useState } from 'react';

interface TypedValueOptions<Value> {
  /** The value that the parent component has passed to the field. */
  value: Value;
  /** The text with which the field starts, as if the user had typed it. */
  firstText?: string;
  /** Converts a value to the text that the field shows while the user isn't typing. */
  write(value: Value): string;
  /** Converts typed text to a value. `before` is the value before the user began to type. */
  read(text: string, before: Value): Value;
  /** Converts the text when the field is left, if the result can differ from that of `read`. */
  finish?(text: string, before: Value): Value;
  /** Whether changes are reported only when the field is left, or on Enter. */
  isReportedLate?: boolean;
  /** Whether text that represents no value stays when the field is left, instead of being cleared. */
  isUnreadKept?: boolean;
  report(value: Value): void;
}

interface TypedState<Value> {
  given: Value;
  /** The last reported value. The parent component may store it later, or in another form. */
  value: Value;
  /** Values that were reported while typing, and that the parent component hasn't passed back yet. */
  awaited: readonly Value[];
  /** The typed text, and the value before it. `undefined` once the field is left. */
  typing?: { text: string; before: Value };
}

/**
 * The text of a field that represents a value. Typed text stays as it is while it represents the field's
 * value. Focusing and leaving a field changes nothing.
 */
export function useTypedValue<Value>(options: TypedValueOptions<Value>) {
  const { value: given, write, isReportedLate, report } = options;
  // Returns the old value for an unchanged text, which may not show all of the value's decimals.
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

  // The latest state, since several changes can happen before the next render.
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
    /** The value that the text represents, whether the parent component has stored it yet or not. */
    value: typing ? read(typing.text, typing.before) : value,
    before: typing ? typing.before : value,
    /** Takes the field's current text. While an input method composes it, the text isn't a value yet. */
    type(text: string, isComposing = false) {
      const { value: known, typing: { before } = { before: known } } = latest.current;
      change(isComposing || isReportedLate ? known : read(text, before), { text, before });
    },
    /** Converts the typed text to a value. Until the field is left, text that represents the value stays. */
    settle(isLeft = true) {
      const { typing: typed } = latest.current;
      if (!typed) return;
      // Forgets the values that were reported while the user typed. If the parent component passes one of
      // them again, the field now shows it, since it may belong to another record.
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
