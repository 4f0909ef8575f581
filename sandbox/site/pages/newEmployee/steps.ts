import type { NewEmployee } from '../../data/newEmployee';

/** The steps of adding an employee, each with the fields that the user fills in there. */
export const FIELDS = {
  person: ['first_name', 'last_name'],
  contact: ['email', 'phone'],
  work: ['ein_id', 'job_id', 'hired_on'],
  check: [],
} as const satisfies Record<string, readonly (keyof NewEmployee)[]>;

export type StepId = keyof typeof FIELDS;

export const STEPS: readonly StepId[] = ['person', 'contact', 'work', 'check'];

/** What the user enters in a step, and the `request_key` that identifies the new employee. */
export const pickEntries = (entries: NewEmployee, step: StepId): Partial<NewEmployee> =>
  Object.fromEntries(
    ['request_key', ...FIELDS[step]].map((name) => [name, Reflect.get(entries, name)]),
  );

/** The first step that contains a value which the service has refused. */
export const findStepOf = (fields: object) =>
  STEPS.find((step) => FIELDS[step].some((name) => name in fields));
