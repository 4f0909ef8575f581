import {
  MultiSelectReportLookup,
  MultiSelectReportLookupControl,
} from '../multiSelect/MultiSelectReportLookup';
import { WithMultiSelectLookupSettings } from '../multiSelect/WithMultiSelectLookupSettings';
import {
  SingleSelectReportLookup,
  SingleSelectReportLookupControl,
} from '../singleSelect/SingleSelectReportLookup';
import { withSingleSelectLookupSettings } from '../singleSelect/withSingleSelectLookupSettings';
import { createLookupSettings, type ReportLookupKind } from './ReportLookupKind';

/** Finds one record of that kind. */
export const createSingleLookup = (kind: ReportLookupKind) =>
  withSingleSelectLookupSettings(createLookupSettings(kind, kind.single))(SingleSelectReportLookup);

/** The same bound to a form. */
export const createSingleLookupControl = (kind: ReportLookupKind) =>
  withSingleSelectLookupSettings(createLookupSettings(kind, kind.single))(
    SingleSelectReportLookupControl,
  );

/** Finds any number of records of that kind. */
export const createMultiLookup = (kind: ReportLookupKind) =>
  WithMultiSelectLookupSettings(createLookupSettings(kind, kind.multi))(MultiSelectReportLookup);

/** The same bound to a form. */
export const createMultiLookupControl = (kind: ReportLookupKind) =>
  WithMultiSelectLookupSettings(createLookupSettings(kind, kind.multi))(
    MultiSelectReportLookupControl,
  );
