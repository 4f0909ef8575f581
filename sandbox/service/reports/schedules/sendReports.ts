import type { Request } from 'express';
import type { EmailConfig } from '../../../../ui/platform/reportsFramework/popups/emailSchedules/emailConfigs';
import type { StoredSchedule } from '../../../../ui/platform/reportsFramework/popups/schedule/scheduleRecords';
import { companyGroups, toGroupKey } from '../../data/accountGroups';
import { getEmployer } from '../../data/companies';
import { deliveryDestinations } from '../../data/deliveryDestinations';
import type { Employee } from '../../data/employees';
import { languageOfLocale } from '../../data/languages';
import { settingsOf } from '../../data/users';
import { getEmployee } from '../../people';
import type { Service } from '../../Service';
import { createRun } from '../createRun';
import { openExportedView } from '../downloads';
import type { Asked, OpenReport, ReportRun } from '../engine/reportTypes';
import { scheduleExport } from '../exports';
import { writeFile } from '../files/writeFile';
import { sendOut } from '../outbox';
import { openReport } from '../reportCatalog';
import type { StoredView } from '../reportRecords';

/** A view of a report that is sent by a schedule. */
export interface Sending {
  service: Service;
  /** The report's key. */
  key: string;
  view: StoredView;
}

/** Runs a view with an employee's rights, in the employee's language. */
function runFor<Result>(
  { service, key, view }: Sending,
  person: Employee,
  task: (report: OpenReport, asked: Asked, run: ReportRun) => Result,
): Result {
  const { account_id, ein_id } = person;
  const { company_id } = getEmployer(ein_id);
  const session = service.sessions.signIn({ account_id, company_id, ein_id });
  const headers = {
    cookie: `WORVIO_SESSION=${session.browser}`,
    'x-active-session-id': session.id,
  };
  try {
    const { selectors, parameters } = view.settings;
    const run = createRun(service, { headers } as unknown as Request, {
      language: languageOfLocale(settingsOf(person).locale),
      parameters,
      selectors: selectors?.map(({ name, parameters: own = {} }) => ({ name, parameters: own })),
    });
    const asked = { ...view.settings, id: view.id, name: view.name };
    return task(openReport(key, parameters), asked, run);
  } finally {
    service.sessions.end(session);
  }
}

/** The rows that an employee sees in a view now, and the view's settings for exports. */
export const exportFor = (sending: Sending, person: Employee) =>
  runFor(sending, person, (report, asked, run) => {
    const { listSheet, settings } = openExportedView(report, asked, run);
    return { sheet: listSheet(), settings };
  });

interface Recipient {
  address: string;
  /** The employee who gets the email, or `undefined` for an address outside the company. */
  person?: Employee;
}

function listRecipients(
  service: Service,
  owner: Employee,
  { me, account, group, emails = [] }: EmailConfig['recipients'],
): Recipient[] {
  const { company_id } = getEmployer(owner.ein_id);
  const members = companyGroups.find((candidate) => toGroupKey(candidate) === String(group?.id));
  const people = [
    ...(me ? [owner] : []),
    ...(account ? [getEmployee(service, account.account_id)] : []),
    ...(members
      ? service.data.employees.filter(
          (person) =>
            getEmployer(person.ein_id).company_id === company_id && members.isMember(person),
        )
      : []),
  ];
  return [
    ...[...new Set(people)].map((person) => ({ address: person.email, person })),
    ...emails.map((address) => ({ address })),
  ];
}

/** Sends a view to all recipients of a schedule. `isAsked` is set if the user sends the email now. */
export async function sendEmail({
  schedule,
  isAsked = false,
  ...sending
}: Sending & {
  schedule: EmailConfig;
  isAsked?: boolean;
}) {
  const { service, view } = sending;
  const owner = getEmployee(service, view.account_id);
  const { format = 'CSV', password } = schedule.attachment ?? {};
  for (const { address, person } of listRecipients(service, owner, schedule.recipients)) {
    // Recipients outside the company have no rights of their own, so they get the owner's rows.
    const reader = schedule.run_as === 'RECIPIENT' && person ? person : owner;
    const { sheet, settings } = exportFor(sending, reader);
    const ownSettings = { ...settings, show_header: schedule.show_header_footer === true };
    if (!isAsked && sheet.rows.length < Number(schedule.min_rows_to_send)) continue;
    const rows = sheet.rows.slice(0, schedule.rows_max_limit ?? undefined);
    sendOut(service, {
      kind: 'mail',
      to: address,
      run_as: reader.account_id,
      subject: schedule.title || schedule.name,
      text: schedule.body,
      files: [await writeFile({ ...sheet, rows }, ownSettings, { type: format, password })],
    });
  }
}

/** Runs a report in the background, for its owner's completed reports or for a printer or folder. */
export async function runInBackground(
  sending: Sending,
  { delivery_config, expiration_date }: StoredSchedule,
) {
  const { service, key, view } = sending;
  const owner = getEmployee(service, view.account_id);
  if (!delivery_config) {
    runFor(sending, owner, (report, asked, run) =>
      scheduleExport(run, key, report, asked, expiration_date),
    );
    return;
  }
  const { destination_id, file_name, file_extension = 'CSV' } = delivery_config;
  const destination = deliveryDestinations.find(({ id }) => id === Number(destination_id));
  // Stops if the destination was deleted after the schedule had been created.
  if (!destination) return;
  const { sheet, settings } = exportFor(sending, owner);
  const ownSettings = { ...settings, show_header: delivery_config.show_header === true };
  const file = await writeFile(sheet, ownSettings, { type: file_extension });
  const ending = file.name.slice(file.name.lastIndexOf('.'));
  sendOut(service, {
    kind: destination.kind,
    to: destination.display_name,
    subject: view.name,
    run_as: owner.account_id,
    copies: delivery_config.num_copies ?? 1,
    files: [{ ...file, name: `${file_name}${ending}` }],
  });
}
