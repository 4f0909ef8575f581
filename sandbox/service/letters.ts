import type { Request } from 'express';
import type { Service } from './Service';

/** The letters of the user's company, the newest first. */
export function listLetters({ data, sessions }: Service, request: Request) {
  const { company_id } = sessions.require(request);
  return data.letters
    .filter((letter) => letter.company_id === company_id)
    .sort((a, b) => b.changed_at.localeCompare(a.changed_at));
}
