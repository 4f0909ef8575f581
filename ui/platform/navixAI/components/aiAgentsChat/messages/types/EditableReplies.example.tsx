/*
 * Lets a user fill in and accept sample tables and forms without an agent behind them. `Reply`
 * draws the view's `Display`, which reports its state through `onStateChange`. A click on Accept
 * validates that state, turns it into a payload and feeds it back as `inputData`, so the same
 * display then shows the accepted answer read-only. The constants below are the replies to start
 * from, and some are built from others: `CHOICE` and `LONG` both extend `PUNCHES`. The variants
 * named accepted or rejected begin read-only and so have no Accept button.
 */
import { useRef, useState } from 'react';
import { Button2 } from '../../../../../components/buttons/Button2';
import type { AiAgentMessage, TypedReply } from '../../../../../services/aiAgents/aiAgentRecords';
import type { MessageDisplayState, MessageView } from '../messageTypes';
import { fakeReply } from './fakeReply';
import { paginatorTableReply } from './paginatorTable/AiAgentPaginatorTable';
import { quickFormReply } from './quickForm/AiAgentQuickForm';
import { advanceTableReply } from './table/AiAgentTable';

interface ReplyProps {
  view: MessageView;
  text: TypedReply;
  /**
   * An answer to begin with. A read-only reply that has none stands for a rejected one.
   */
  inputData?: AiAgentMessage['inputData'];
  isReadOnly?: boolean;
}

/** A reply that the user can accept, as in the chat. */
function Reply({
  view: { Display, enrichPayload },
  text,
  isReadOnly = false,
  ...given
}: ReplyProps) {
  // The props only give the initial values, so a later change of them has no effect here. Text,
  // answer and read-only flag share one state because accepting changes them together.
  const [answer, setAnswer] = useState({ text, inputData: given.inputData, isReadOnly });
  // A ref rather than state, since the display may report often and nothing here has to render for
  // it. `accept` reads the latest report when it is clicked.
  const state = useRef<MessageDisplayState>({});
  const accept = async () => {
    const { validate } = state.current;
    // Thanks to `await`, `validate` may return a plain value or a promise. A falsy result leaves
    // the reply editable, and a display that reports no `validate` function is accepted as it is.
    if (typeof validate === 'function' && !(await validate())) return;
    // A view without `enrichPayload`, or one that returns null or undefined, sends the original
    // `text` as its payload. The text also stays the same if the view gives a payload but no
    // `newMessageText`.
    const { payload, newMessageText = text } = enrichPayload?.(state.current) ?? { payload: text };
    setAnswer({
      text: newMessageText as TypedReply,
      inputData: { action: 'ACCEPT', data: payload },
      isReadOnly: true,
    });
  };
  // The message is built anew from the current answer at each render, so an accepted reply goes
  // through the same path as one that came with `inputData`.
  const { props } = fakeReply(answer.text, { inputData: answer.inputData });
  return (
    <div style={{ display: 'grid', gap: 12, gridTemplateColumns: 'minmax(0, 1fr)' }}>
      <Display
        {...props}
        isReadOnly={answer.isReadOnly}
        onStateChange={(next) => {
          state.current = next;
        }}
      />
      {!answer.isReadOnly && (
        <div>
          <Button2 label="Accept" primary onClick={accept} />
        </div>
      )}
    </div>
  );
}

/**
 * No row fills all the columns: the first lacks `isPaid`, the second `code` and the third both.
 * The table therefore has to cope with missing keys as well as with the empty strings in `end`.
 */
const PUNCHES = {
  type: 'advanceTable',
  response: {
    description: 'Three days have **no end**. When did they finish?',
    table_name: 'Missing punches',
    footer: 'Deleted rows are left out of the timesheet.',
    columns: [
      { field_name: 'employee', column_title: 'Person', isFrozen: true, isSortable: true },
      { field_name: 'date', column_title: 'Day', type: 'date', isSortable: true },
      { field_name: 'end', column_title: 'End', type: 'textInput' },
      { field_name: 'pause', column_title: 'Break (min)', type: 'number' },
      {
        field_name: 'code',
        column_title: 'Pay code',
        type: 'select',
        options: ['Regular', 'Overtime', 'Night shift'],
      },
      { field_name: 'isPaid', column_title: 'Paid', type: 'checkbox' },
    ],
    rows: [
      { employee: 'Amélie Durand', date: '2027-03-08', end: '', pause: 30, code: 'Regular' },
      { employee: 'Jörg Weiß', date: '2027-03-09', end: '', pause: 45, isPaid: true },
      { employee: 'Oluwaseun Oyelaran-Fitzgerald', date: '2027-03-10', end: '17:15', pause: 0 },
    ],
    config: { permissions: { canAddRow: true, canDeleteRow: true } },
  },
};
/**
 * This `config` replaces the one of `PUNCHES` as a whole, so rows can be selected but no longer
 * added or deleted by permission. The first and the third row begin selected. `map` copies the
 * rows, which leaves `PUNCHES` as it was.
 */
const CHOICE = {
  ...PUNCHES,
  response: {
    ...PUNCHES.response,
    config: { selection: { isMultiSelect: true } },
    rows: PUNCHES.response.rows.map((row, index) => ({ ...row, isSelected: index !== 1 })),
  },
};

export const Table = () => <Reply view={advanceTableReply} text={PUNCHES} />;
export const TableWithSelection = () => <Reply view={advanceTableReply} text={CHOICE} />;
/**
 * The answer holds the reply itself plus its rows under `_allRows`.
 */
export const AcceptedTable = () => (
  <Reply
    view={advanceTableReply}
    text={CHOICE}
    inputData={{ action: 'ACCEPT', data: { ...CHOICE, _allRows: CHOICE.response.rows } }}
    isReadOnly
  />
);
/**
 * It differs from `AcceptedTable` only in that there is no `inputData`.
 */
export const RejectedTable = () => <Reply view={advanceTableReply} text={CHOICE} isReadOnly />;
/**
 * Almost every part has a wrong shape: a name that is an object, a null column, options and a
 * config that are strings, and a row that is plain text. The field `a` occurs twice, so column
 * names can't be relied on as unique keys. The cells hold nested objects, lists and words where a
 * number or a date belongs.
 */
export const WrongTable = () => (
  <Reply
    view={advanceTableReply}
    text={{
      response: {
        table_name: { no: 'text' },
        columns: [
          null,
          { field_name: 'a', column_title: 7, type: 'textInput' },
          { field_name: 'b', type: 'select', options: 'none' },
          { field_name: 'c', type: 'number' },
          { field_name: 'd', type: 'date' },
          { field_name: 'a', column_title: 'Twice' },
          { field_name: 'e', column_title: '<img src=x onerror=alert(1)>' },
        ],
        rows: [
          'no row',
          { a: { deep: [1] }, b: ['x'], c: 'many', d: 'soon', e: { html: '<b>bold</b>' } },
          { a: null, e: [true, 2, null] },
        ],
        config: 'none',
      },
    }}
  />
);

/**
 * The three rows of `PUNCHES` repeat eight times, with ids from 100 to 123. `pause` comes after
 * the spread and so replaces the original break with 0 to 23, which makes each row easy to
 * recognise. Rows 1, 6, 11, 16 and 21, counted from 0, have errors, given both as an object and as
 * a plain string.
 */
const LONG = {
  ...PUNCHES,
  response: {
    ...PUNCHES.response,
    rows: Array.from({ length: 24 }, (_, index) => ({
      ...PUNCHES.response.rows[index % 3],
      id: 100 + index,
      pause: index,
      configuration_errors:
        index % 5 === 1 ? [{ error_message: 'The end is missing' }, 'The break is too short'] : [],
    })),
  },
};
export const TableWithPages = () => <Reply view={paginatorTableReply} text={LONG} />;
/**
 * The reply still brings the 24 rows of `LONG`, but its `config` names an endpoint for rows, here
 * a relative path that climbs two levels up.
 */
export const TableThatDoesNotLoad = () => (
  <Reply
    view={paginatorTableReply}
    text={{
      response: { ...LONG.response, config: { api: { getRowsEndpoint: '../../elsewhere' } } },
    }}
  />
);

/**
 * `reason` and `start` depend on `isHalf`, which has no value at first. Their `conditionalValue`
 * is the string 'true', while the answer in `AcceptedForm` is the boolean true, so the two have to
 * be compared as text. Other values vary in form too: `days` is a number field with the string
 * '2', options are objects in `kind` but strings in `tell`, and `sheet` holds an object with a
 * target. `phone` arrives with an error already set.
 */
const TIME_OFF = {
  type: 'quickform',
  response: {
    form_name: 'Time off',
    message: 'I have filled in what I **understood**.',
    fields: [
      { name: 'employee', type: 'static', userLabel: 'For', value: 'Jörg Weiß' },
      {
        name: 'kind',
        type: 'select',
        userLabel: 'Kind',
        isRequired: true,
        fieldConfig: {
          options: [
            { label: 'Vacation', value: 1 },
            { label: 'Sick leave', value: 2 },
          ],
        },
        value: 1,
      },
      { name: 'from', type: 'date', userLabel: 'From', isRequired: true, value: '2027-08-03' },
      { name: 'days', type: 'number', userLabel: 'Days', value: '2' },
      { name: 'isHalf', type: 'checkbox', userLabel: 'Half a day' },
      {
        name: 'reason',
        type: 'textarea',
        userLabel: 'Reason',
        isRequired: true,
        conditionalOn: 'isHalf',
        conditionalValue: 'true',
      },
      {
        name: 'start',
        type: 'time',
        userLabel: 'Start',
        conditionalOn: 'isHalf',
        conditionalValue: 'true',
      },
      {
        name: 'tell',
        type: 'multiSelect',
        userLabel: 'Who should know',
        fieldConfig: { options: ['Amélie Durand', 'Ana Novak', 'Bram Visser'] },
      },
      {
        name: 'substitute',
        type: 'profileLookup',
        userLabel: 'Points profile',
        fieldConfig: { lookupParams: { path: '/ui/lookup/points-profiles' } },
      },
      {
        name: 'phone',
        type: 'text',
        userLabel: 'Phone',
        error: 'This number is unknown.',
        value: '12',
      },
      {
        name: 'sheet',
        type: 'navigationLink',
        value: { uri: 'time/timesheet', closePanel: true, label: 'My timesheet' },
      },
    ],
  },
};
export const Form = () => <Reply view={quickFormReply} text={TIME_OFF} />;
/**
 * The answer is keyed by field name and differs from what the form proposed: kind 2 instead of 1,
 * August 4 instead of 3, and 1 day instead of 2. This makes it visible whether a field shows the
 * answer or the proposal. As `isHalf` is true, the two fields that depend on it have answers as
 * well.
 */
export const AcceptedForm = () => (
  <Reply
    view={quickFormReply}
    text={TIME_OFF}
    inputData={{
      action: 'ACCEPT',
      data: {
        employee: 'Jörg Weiß',
        kind: 2,
        from: '2027-08-04',
        days: 1,
        isHalf: true,
        reason: 'Dentist',
        start: '09:30',
        tell: ['Ana Novak', 'Bram Visser'],
      },
    }}
    isReadOnly
  />
);
/**
 * Without `inputData`, the proposed values are all there is to show.
 */
export const RejectedForm = () => <Reply view={quickFormReply} text={TIME_OFF} isReadOnly />;
/**
 * The list holds a number, a field without a name and one of an unknown type. The others have a
 * known type but an unfit value: a choice without options, words for a date and a number, a single
 * string where several values are expected, and a link whose URI is a script.
 */
export const WrongForm = () => (
  <Reply
    view={quickFormReply}
    text={{
      response: {
        form_name: ['no', 'text'],
        fields: [
          7,
          { type: 'text' },
          { name: 'a', type: 'text', userLabel: { no: 'text' }, value: { no: 'text' } },
          { name: 'b', type: 'unknown' },
          { name: 'c', type: 'select', fieldConfig: 'none', value: 'gone' },
          { name: 'd', type: 'date', userLabel: 'Date', value: 'soon' },
          { name: 'e', type: 'number', userLabel: 'Number', value: 'many' },
          { name: 'f', type: 'multiSelect', userLabel: 'Many', value: 'one' },
          {
            name: 'g',
            type: 'navigationLink',
            fieldConfig: { component: 'iframe' },
            value: { uri: 'javascript:alert(1)', isAbsoluteUri: true },
          },
        ],
      },
    }}
  />
);
