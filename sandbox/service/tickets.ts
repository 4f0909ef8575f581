import { createHmac } from 'node:crypto';

/**
 * Tickets that stand for a password. They are calculated, not stored, so that the tickets on phones stay
 * valid when the service restarts.
 */
type TicketKind = 'mobile' | 'biometric';

export function createTicket(kind: TicketKind, accountId: number) {
  const seal = createHmac('sha256', 'worvio sandbox').update(`${kind} ${accountId}`);
  return `${accountId}.${seal.digest('base64url')}`;
}

/** The id of the account that a phone's ticket signs in, or `undefined` if the ticket is invalid. */
export function readTicket(kind: TicketKind, ticket: string) {
  const accountId = Number.parseInt(ticket, 10);
  return ticket === createTicket(kind, accountId) ? accountId : undefined;
}
