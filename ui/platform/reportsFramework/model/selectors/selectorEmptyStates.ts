type Parameters = Record<string, unknown> | null;

/** By type of report parameter: the values that clear its filter. Most types can't be cleared. */
const EMPTY_STATES = new Map<string, () => Parameters>([
  ['JobApplicationHiringStage', () => ({ WithoutHiringStage: '0' })],
  ['ApplicantType', () => null],
  ['JobApplicationStatus', () => ({ NewApplicationsOnly: '0' })],
]);

export const isEmptyStateSupported = (type: string) => EMPTY_STATES.has(type);

/** The values that clear the filter of a report parameter. Throws if this type can't be cleared. */
export function getEmptyState(type: string) {
  const create = EMPTY_STATES.get(type);
  if (!create) throw new Error(`Empty state is not supported for selector type=${type}`);
  return create();
}
