type Parameters = Record<string, unknown> | null;

/** The parameters with which a report's selector filters nothing, by type. Most types have none. */
const EMPTY_STATES = new Map<string, () => Parameters>([
  ['JobApplicationHiringStage', () => ({ WithoutHiringStage: '0' })],
  ['ApplicantType', () => null],
  ['JobApplicationStatus', () => ({ NewApplicationsOnly: '0' })],
]);

export const isEmptyStateSupported = (type: string) => EMPTY_STATES.has(type);

/** The parameters with which a selector of this type filters nothing. Throws if the type has none. */
export function getEmptyState(type: string) {
  const create = EMPTY_STATES.get(type);
  if (!create) throw new Error(`Empty state is not supported for selector type=${type}`);
  return create();
}
