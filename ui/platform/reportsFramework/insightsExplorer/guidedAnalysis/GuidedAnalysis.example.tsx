/*
 * Renders two examples that run without a service: a question form with prompts of many input
 * types, and a header with a filled-in answer. The form is controlled, so the choices and the keys
 * of faulty fields live in the state of `Prompts` and go back down as props. Submitting only
 * records which fields had errors; the name and the answers are dropped.
 */
import { useCallback, useState } from 'react';
import type { PromptRecord } from '../../../orvantis/contract/promptRecords';
import { samples } from '../../selectors/kinds/dates/datesSamples';
import { HeaderOfAnswers } from './HeaderOfAnswers';
import type { ChangeChoice, Choices } from './prompts/PromptInput';
import { QuestionForm } from './QuestionForm';
import './guidedAnalysis.css';

/**
 * Numbers the labels from 1, as strings: `toOptions('Country', 'City')` gives the values '1' and
 * '2'. Each call starts again at 1, so a value is unique only within its own list.
 */
const toOptions = (...labels: string[]) =>
  labels.map((label, index) => ({ value: String(index + 1), label }));
const JOBS = toOptions('Buyer', 'Planner', 'Crane mechanic', 'Sales & service');
/**
 * Spread before a prompt's own fields, so that a prompt which sets one of these itself would win.
 */
const FURTHER = { required: true, validationRules: { required: true } };

/** A prompt of guided analysis for each type of input. */
const PROMPTS: PromptRecord[] = [
  { ...FURTHER, name: 'int', type: 'int', label: 'Whole number', settings: {} },
  { name: 'double', type: 'double', label: 'Number', settings: { default: 7.5, fraction: 2 } },
  {
    name: 'metric',
    type: 'groupMetric',
    label: 'Figure',
    settings: {
      isGrouped: true,
      values: [
        { name: 'hours', metric: 'Hours', category: 'Time' },
        { name: 'pay', metric: 'Gross pay', category: 'Money' },
      ],
    },
  },
  {
    ...FURTHER,
    name: 'combo',
    type: 'analyticsClusteringManager',
    label: 'Manager',
    settings: { options: toOptions('Amélie Novak', 'Jörg Weißmüller') },
  },
  { name: 'one', type: 'clusteringCC', label: 'One job', settings: { options: JOBS } },
  { name: 'some', type: 'multiselect', label: 'Some jobs', settings: { options: JOBS } },
  {
    name: 'period',
    type: 'reportDateSelector',
    label: 'Period',
    settings: { parameters: {}, options: samples.Date?.options },
  },
  {
    name: 'counters',
    type: 'counterSelectsGroup',
    settings: {
      options: toOptions('Hours', 'Overtime', 'Cost'),
      counterSelects: [
        { name: 'main', label: 'Main counter', required: true },
        { name: 'others', label: 'Other counters', isMultiple: true, maxCountersCount: 2 },
      ],
    },
  },
  {
    name: 'centers',
    type: 'costCentersByTreeExt',
    settings: {
      options: [{ value: '0', label: 'Location', levels: toOptions('Country', 'City') }],
      selectors: [
        { value: '1', label: 'One level' },
        { value: '2', label: 'Some of them' },
      ],
    },
  },
  {
    name: 'managers',
    type: 'managersByLevel',
    settings: {
      managersByLevel: [
        { value: '1', label: 'First', managers: toOptions('Amélie Novak', 'Zoé Lefèvre') },
        { value: '2', label: 'Second', managers: [] },
      ],
    },
  },
  {
    name: 'tax',
    type: 'taxByEin',
    settings: {
      options: ['84-1203377', '91-0425694'].map((value) => ({
        value,
        label: value,
        taxes: toOptions('Federal', 'State'),
      })),
    },
  },
  {
    name: 'oneOf',
    type: 'oneOfParameters',
    label: 'Whose',
    settings: {
      options: [
        {
          id: 'job',
          label: 'Those of a job',
          uiConfig: [{ name: 'job', type: 'select', label: 'Job', settings: { options: JOBS } }],
        },
        { id: 'all', label: 'Everybody’s' },
      ],
    },
  },
];

/**
 * Kept outside the component, so that every render before the first submission gets the same set.
 */
const NO_ERRORS: ReadonlySet<string> = new Set();

export const Prompts = () => {
  const [choices, setChoices] = useState<Choices>({});
  // Replaced as a whole on each submission, so a submission without errors clears the earlier
  // marks. An error without a key adds nothing to the set.
  const [errorKeys, setErrorKeys] = useState(NO_ERRORS);
  // Passes React an updater instead of finished choices, so two changes before the next render
  // build on each other. The empty dependency list keeps the function's identity, which matters to
  // memoized fields that receive it.
  const change: ChangeChoice<Choices> = useCallback((apply) => setChoices(apply), []);
  return (
    <div style={{ maxWidth: 360 }}>
      <QuestionForm
        name="example"
        prompts={PROMPTS}
        choices={choices}
        errorKeys={errorKeys}
        isViewBeingCreated={false}
        isBusy={false}
        onChange={change}
        onSubmitQuestion={(_, __, errors) =>
          setErrorKeys(new Set(errors.flatMap(({ key }) => key ?? [])))
        }
      />
    </div>
  );
};

/**
 * Shows both sides of filling in a subtitle: `{amount}` becomes 26:15, while the tags in the name
 * are escaped and appear as plain characters instead of making it bold.
 */
export const Answer = () => (
  <HeaderOfAnswers
    title={{ value: 'Who works the most overtime?' }}
    subtitle={{
      value: '{first} comes first with {amount}.',
      parameters: { first: 'Tom <b>Berg</b>', amount: '26:15' },
    }}
    info={{
      tooltip: {
        label: 'This is how it was when you asked.',
        link: { externalUrl: 'https://help.example/overtime', label: 'About overtime' },
      },
    }}
  />
);
