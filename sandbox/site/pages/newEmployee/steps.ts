import type { NewEmployee } from '../../data/newEmployee';

/** In their order, with the entries that each asks for. */
export const FIELDS = {
  person: ['first_name', 'last_name'],
  contact: ['email', 'phone'],
  work: ['ein_id', 'job_id', 'hired_on'],
  check: [],
} as const satisfies Record<string, readonly (keyof NewEmployee)[]>;

export type StepId = keyof typeof FIELDS;

export const STEPS: readonly StepId[] = ['person', 'contact', 'work', 'check'];

/** The part of the entries that a step is about. */
export const pickEntries = (entries: NewEmployee, step: StepId): Partial<NewEmployee> =>
  Object.fromEntries(
    ['request_key', ...FIELDS[step]].map((name) => [name, Reflect.get(entries, name)]),
  );

/** The step at which something that the service refuses can be mended. */
export const findStepOf = (fields: object) =>
  STEPS.find((step) => FIELDS[step].some((name) => name in fields));
