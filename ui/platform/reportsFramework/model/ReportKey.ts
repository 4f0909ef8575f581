import { isDefined } from '../../runtime/objects/objectUtils';

interface ReportKeyParts {
  reportId?: string | number;
  /** The address of the report at the service, in place of an id. */
  reportURI?: string;
  /** Tells apart several reports with the same id or URI. */
  subId?: string;
}

const isGiven = (part?: string | number | null) => isDefined(part) && part !== '';

/** Identifies a report. The key's text names the report in addresses, and tells reports of a page apart. */
export class ReportKey {
  private reportId?: string | number;
  private reportURI?: string;
  private readonly subId?: string;

  constructor({ reportId, reportURI, subId }: ReportKeyParts) {
    if (isGiven(reportId) && isGiven(reportURI)) {
      throw new Error('Both reportId and reportURI cannot be specified.');
    }
    if (!isGiven(reportId) && !isGiven(reportURI)) {
      throw new Error('Neither reportId nor reportURI are specified.');
    }
    this.reportId = reportId;
    this.reportURI = reportURI;
    this.subId = subId;
  }

  /** Creates a key from a text that `toString` has returned. */
  static createFromString(text: string) {
    const [reportId, uri = '', ...subId] = text.split(';');
    return new ReportKey({
      reportId: reportId || undefined,
      reportURI: uri.replaceAll('|', '/') || undefined,
      subId: subId.join(';') || undefined,
    });
  }

  getReportId() {
    return this.reportId;
  }

  getReportURI() {
    return this.reportURI;
  }

  setReportId(reportId: string | number) {
    this.reportId = reportId;
    this.reportURI = undefined;
    return this;
  }

  setReportURI(reportURI: string) {
    this.reportURI = reportURI;
    this.reportId = undefined;
    return this;
  }

  /**
   * The report's id or URI and its `subId` as a text, such as "42;;Detail" or ";|lookup|EmployeeLookup;". If
   * there is only an id, the text is the id, such as "42".
   */
  toString() {
    const { reportId = '', reportURI = '', subId = '' } = this;
    if (isGiven(reportId) && !subId) return String(reportId);
    return [reportId, reportURI.replaceAll('/', '|'), subId].join(';');
  }

  isEqual(other: ReportKey) {
    return this.toString() === other.toString();
  }
}
