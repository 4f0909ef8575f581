/*
 * Builds popups in which a screen lets the user pick employees or applicants from a report, either
 * one or several. The settings of a kind go through a wrapper, which turns them into props of a
 * plain popup.
 */
import { PlainMultiSelectReportLookupPopup } from '../multiSelect/MultiSelectReportLookupPopup';
import { WithMultiSelectLookupPopupSettings } from '../multiSelect/WithMultiSelectLookupPopupSettings';
import { PlainSingleSelectReportLookupPopup } from '../singleSelect/SingleSelectReportLookupPopup';
import { WithSingleSelectLookupPopupSettings } from '../singleSelect/WithSingleSelectLookupPopupSettings';
import { createLookupSettings, type LookupTexts, type ReportLookupKind } from './ReportLookupKind';
import { reportLookupKinds } from './reportLookupKinds';

/** The kinds of record whose popups screens can open without the field of a lookup. */

const { employees, applicants } = reportLookupKinds;

/**
 * `WithMultiSelectLookupPopupSettings` takes the report's address from `lookupReportURI` and hands
 * it to the popup as `reportURI`, so `kind.report` is added under that name.
 */
const createSettings = (kind: ReportLookupKind, texts?: LookupTexts) =>
  Object.assign(createLookupSettings(kind, texts), { lookupReportURI: kind.report });
const createSinglePopup = (kind: ReportLookupKind) =>
  WithSingleSelectLookupPopupSettings(createSettings(kind, kind.single))(
    PlainSingleSelectReportLookupPopup,
  );
const createMultiPopup = (kind: ReportLookupKind) =>
  WithMultiSelectLookupPopupSettings(createSettings(kind, kind.multi))(
    PlainMultiSelectReportLookupPopup,
  );

/**
 * Created once, at module level: a component created during rendering would be a new type each
 * time, and React would discard its state.
 */
export const EmployeeSingleSelectReportLookupPopup = createSinglePopup(employees);
export const EmployeeMultiSelectReportLookupPopup = createMultiPopup(employees);
export const ApplicantSingleSelectReportLookupPopup = createSinglePopup(applicants);
export const ApplicantMultiSelectReportLookupPopup = createMultiPopup(applicants);
