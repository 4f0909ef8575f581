/** Why something failed, in the service's words where it has any. */
export function explainFailure(failure: unknown, otherwise: string): string[] {
  const { errors } = Object(failure);
  const reasons = Array.isArray(errors) ? errors.map(({ message }) => String(message)) : [];
  return reasons.length ? reasons : [otherwise];
}
