/*
 * Gives each signed-in employee a separate set of checklists, kept in the service's data by
 * account.
 */
import type { Request } from 'express';
import { createChecklists } from './data/checklists';
import { settingsOf } from './data/users';
import { getSignedIn } from './people';
import type { Service } from './Service';

/** The signed-in employee's checklists, created at the first request. */
export function readChecklists(service: Service, request: Request) {
  const employee = getSignedIn(service, request);
  const { isManager } = settingsOf(employee);
  // Items for managers are filtered only when the set is created, so a later change of isManager
  // leaves a stored set as it is.
  const own =
    service.data.checklists.get(employee.account_id) ??
    createChecklists().map((checklist) => ({
      ...checklist,
      items: checklist.items.filter(({ isForManagers }) => isManager || !isForManagers),
    }));
  service.data.checklists.set(employee.account_id, own);
  return own;
}
