/*
 * Builds one tax form per employee from the cost of last year's worked days in dollars, and offers
 * the forms as a report with an optional audit. `listForms` computes the rows, and puts fixed
 * errors into some of them that depend on the account id. `createAudit` turns the parameters of
 * the audit selector into a predicate, and `listRows` keeps the forms for which it is true. With
 * the standard parameters the audit is off, so the report lists all forms.
 */
import type { ReportSelector } from '../../../../ui/platform/services/reports/reportViewRecords';
import { type Text, text } from '../../data/languages';
import { refuse } from '../../refusals';
import { listWorkedDays } from '../detailedHours/workedDays';
import { groupBy } from '../engine/groupBy';
import type { ReportColumn, ReportRun } from '../engine/reportTypes';
import { createReport } from '../runReport';
import { getCurrency, listPeople } from '../selectors/people';

/** An employee's yearly tax form in the United States. `boxes` has the amounts by the numbers on the form. */
interface TaxForm {
  account_id: number;
  person: string;
  /**
   * The address on the form. `currentAddress` is equal to it unless the employee has moved, and
   * the audit's option 4 compares the two as plain text.
   */
  address: string;
  currentAddress: string;
  boxes: Record<Box, number>;
}

/**
 * A number added here must also get a label in `BOXES` and an amount in `listForms`, or the code
 * no longer compiles.
 */
type Box = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 16;

const BOXES: Record<Box, Text> = {
  1: text('Wages', 'Lohn', 'Salaire'),
  2: text('Income tax', 'Lohnsteuer', 'Impôt sur le revenu'),
  3: text('Social Security wages', 'Lohn für die Rente', 'Salaire pour la retraite'),
  4: text('Social Security tax', 'Rentenbeitrag', 'Cotisation retraite'),
  5: text('Medicare wages', 'Lohn für die Krankenkasse', 'Salaire pour la santé'),
  6: text('Medicare tax', 'Krankenkassenbeitrag', 'Cotisation santé'),
  7: text('Social Security tips', 'Trinkgelder', 'Pourboires'),
  16: text('State wages', 'Lohn im Bundesstaat', 'Salaire dans l’État'),
};

/**
 * `STANDARD_AUDIT` repeats these rates as text. If only one place changes, a standard audit of box
 * 4 or box 6 also lists forms without an error.
 */
const RATES = { socialSecurity: 0.062, medicare: 0.0145 };

const AUDIT = 'Audit';
/**
 * `w2Report` reads this object while the module loads, so it has to be declared above the report.
 * `DOLLARS` and `NO_NUMBER` can stand below, as only functions read them.
 */
const STANDARD_AUDIT = {
  AuditEnabled: '0',
  AuditOption: '1',
  Box3Box4_Mult: '0.062',
  Box3Box4_Variance: '0.05',
  Box5Box6_Mult: '0.0145',
  Box5Box6_Variance: '0.05',
  Box1Box16_Variance: '0.05',
};

export const w2Report = createReport<TaxForm>({
  title: 'W2',
  listSelectors: ({ language }): ReportSelector[] => [
    {
      name: AUDIT,
      type: 'W2Audit',
      is_visible: true,
      parameters: {},
      options: {},
      label: text('Audit', 'Prüfung', 'Contrôle')[language],
    },
  ],
  standard: { selectors: [{ name: AUDIT, type: 'W2Audit', parameters: STANDARD_AUDIT }] },
  listColumns: ({ language }) => [
    {
      name: 'Person',
      label: text('Person', 'Person', 'Personne'),
      read: ({ person }) => person,
    },
    ...Object.entries(BOXES).map(
      ([box, label]): ReportColumn<TaxForm> => ({
        name: `Box${box}`,
        label: `${box} ${label[language]}`,
        type: 'zmoney',
        // `Object.entries` returns the box numbers as text, so they are turned back into numbers
        // for the type. Such keys come in ascending order, which puts box 16 last.
        read: ({ boxes }) => boxes[Number(box) as Box],
        isSummed: true,
        getCurrency: () => DOLLARS,
      }),
    ),
    {
      name: 'Address',
      label: text('Address', 'Anschrift', 'Adresse'),
      read: ({ address }) => address,
    },
    {
      name: 'CurrentAddress',
      label: text('Current address', 'Heutige Anschrift', 'Adresse actuelle'),
      read: ({ currentAddress }) => currentAddress,
    },
  ],
  listRows: (run) => {
    // The audit is created before the forms are filtered, so a parameter that isn't a number is
    // refused even if there are no forms.
    const isWrong = createAudit(run);
    return listForms(run).filter(isWrong);
  },
  getKey: ({ account_id }) => account_id,
  describe: ({ person }) => person,
});

const DOLLARS = 'USD';
const round = (amount: number) => Math.round(amount * 100) / 100;

/** The tax forms of last year. Some contain wrong amounts, and some employees have moved since. */
function listForms(run: ReportRun): TaxForm[] {
  const people = new Set(listPeople(run).map(({ account_id }) => account_id));
  // If today is in 2025, this is "2024", and only days whose date starts with it are counted.
  const year = String(run.today.year - 1);
  const days = listWorkedDays(run).filter(
    (day) =>
      people.has(day.account_id) && day.date.startsWith(year) && getCurrency(day) === DOLLARS,
  );
  // The groups come from the filtered days, so an employee without a dollar day last year gets no
  // form.
  return [...groupBy(days, ({ account_id }) => account_id)].map(([account_id, own]) => {
    // Rounded once after the sum, so that the rounding of single days doesn't add up.
    const wages = round(own.reduce((sum, { cost }) => sum + cost, 0));
    const tips = account_id % 6 === 0 ? 250 : 0;
    // The remainder of the account id by 7 picks the error: 0 raises box 4, 1 lowers box 6, 2
    // lowers box 16, and 3 changes the current address. Account 14 with wages of 50000 has no
    // tips, as 14 % 6 is 2, so its box 4 is 3100 + 12.5 = 3112.5. The audit's first check finds
    // the difference of 12.5.
    const isOff = (one: number) => account_id % 7 === one;
    const address = `${account_id % 90} Pier Road, Newark`;
    return {
      account_id,
      person: own[0]?.person ?? '',
      address,
      currentAddress: isOff(3) ? `${account_id % 70} Harbor Lane, Oakland` : address,
      boxes: {
        1: wages,
        2: round(wages * 0.18),
        3: wages,
        4: round((wages + tips) * RATES.socialSecurity + (isOff(0) ? 12.5 : 0)),
        5: round(wages + tips),
        6: round((wages + tips) * RATES.medicare - (isOff(1) ? 3.2 : 0)),
        7: tips,
        16: isOff(2) ? round(wages - 480) : wages,
      },
    };
  });
}

/** During an audit, the report only lists forms in which the selected check finds an error. */
function createAudit({ chosen, language }: ReportRun): (form: TaxForm) => boolean {
  // Chosen values replace the standard ones key by key. If nothing was chosen, the spread adds
  // nothing.
  const parameters: Record<string, unknown> = { ...STANDARD_AUDIT, ...chosen[AUDIT] };
  // "0", an empty text and anything that isn't a number all leave the audit off.
  if (!Number(parameters.AuditEnabled)) return () => true;
  const read = (key: string) => {
    const typed = String(parameters[key] ?? '').trim();
    // Accepts a decimal comma, so "0,05" is read as 0.05. An empty field counts as 0.
    const number = Number(typed.replace(',', '.'));
    if (Number.isFinite(number)) return number;
    throw refuse(NO_NUMBER[language].replace('{0}', typed));
  };
  // The difference is rounded to cents first, so that tiny floating-point remainders don't count.
  // A difference equal to the variance is still accepted: with 0.05, a form is listed from 0.06
  // on.
  const isApart = (one: number, other: number, variance: number) =>
    round(Math.abs(one - other)) > variance;
  switch (String(parameters.AuditOption)) {
    case '2': {
      // Box 5 already contains the tips, so unlike in the check of box 4 they aren't added here.
      const [rate, variance] = [read('Box5Box6_Mult'), read('Box5Box6_Variance')];
      return ({ boxes }) => isApart(boxes[6], boxes[5] * rate, variance);
    }
    case '3': {
      const variance = read('Box1Box16_Variance');
      return ({ boxes }) => isApart(boxes[1], boxes[16], variance);
    }
    case '4':
      return ({ address, currentAddress }) => address !== currentAddress;
    default: {
      const [rate, variance] = [read('Box3Box4_Mult'), read('Box3Box4_Variance')];
      return ({ boxes }) => isApart(boxes[4], (boxes[3] + boxes[7]) * rate, variance);
    }
  }
}

const NO_NUMBER = text(
  '“{0}” isn’t a number.',
  '„{0}“ ist keine Zahl.',
  '« {0} » n’est pas un nombre.',
);
