import { HALDEN } from './companies';

export interface StoredDocument {
  id: number;
  company_id: number;
  /** Who may change it. */
  owner: number;
  /** Of what it belongs to: an account, or a record of its kind. Empty for what goes with messages. */
  linked_id: string;
  type: string;
  file_name: string;
  file_size: number;
  display_name: string;
  description?: string;
  document_type?: { id: number };
  file_date?: string;
  attributes?: Record<string, unknown>;
  /** What its preview is like, where that isn't its text. */
  preview?: 'locked' | 'styled' | 'pages';
  /** Absent until it has been sent. */
  content?: { type: string; data: Buffer };
}

export const documentTypes = [
  { id: 1, display_name: 'Certificate', description: 'From a course' },
  { id: 2, display_name: 'Contract', description: 'Signed' },
  { id: 3, display_name: 'Notice', description: '' },
];

/** What the company has written itself, and the assistant answers from. */
export const COMPANY_DOCUMENT = 'COMPANY_DOCUMENT';

/** The first user's papers, of which the contract is the company's. */
export function createDocuments(): StoredDocument[] {
  return [
    createDocument(1, 'EMPLOYEE_CONTRACT', 'Contract.txt', 'You work. We pay.\n', 0),
    {
      ...createDocument(2, 'GENERAL', 'Crane license, 50% <copy>.txt', 'Cranes up to 60 t\n', 1001),
      description: 'Valid until March 2028',
      document_type: { id: 1 },
    },
    {
      ...createDocument(3, 'GENERAL', 'Übersicht #4.txt', 'Kräne & Züge\n', 1001),
      description: 'Who may drive what',
    },
    {
      ...createDocument(7, 'GENERAL', 'First aid course.txt', 'Two days in May\n', 1001),
      description: 'Refresher every two years',
      document_type: { id: 1 },
    },
    { ...createDocument(4, 'PREVIEW', 'Salaries.docx', 'x', 0), preview: 'locked' },
    { ...createDocument(5, 'PREVIEW', 'House rules.docx', 'x', 0), preview: 'styled' },
    { ...createDocument(6, 'PREVIEW', 'Crane manual.pdf', 'x', 0), preview: 'pages' },
    ...createAttachments(),
    ...createCompanyDocuments(),
  ];
}

/** What the company keeps to go along with messages. It belongs to nothing else. */
const createAttachments = () =>
  [
    createDocument(101, 'HR_DOCUMENT', 'House rules 2.txt', 'Wear a helmet.\n', 0),
    createDocument(102, 'HR_DOCUMENT', 'House rules 10.txt', 'Stay behind the line.\n', 0),
    createDocument(103, 'HR_DOCUMENT', 'Way to <north gate>.txt', 'Turn left.\n', 1001),
  ].map((document) => ({ ...document, linked_id: '', file_date: '2027-01-04' }));

/** The last one couldn't be read. */
const createCompanyDocuments = () =>
  [
    createDocument(201, COMPANY_DOCUMENT, 'Travel policy.txt', TRAVEL, 0),
    createDocument(202, COMPANY_DOCUMENT, 'Working from home & abroad.txt', HOME, 0),
    {
      ...createDocument(203, COMPANY_DOCUMENT, 'Shift plan 2027.pdf', '%PDF-', 0),
      attributes: { isUnreadable: true },
    },
  ].map((document) => ({ ...document, linked_id: '', file_date: '2027-01-04' }));

const TRAVEL = `Book trains up to four hours, flights above that.
The company pays hotels up to 140 € a night, breakfast included.
Hand in receipts within a month.
`;
const HOME = `Office staff can work from home two days a week.
From abroad, it takes the consent of the HR department: ask four weeks ahead.
`;

function createDocument(id: number, type: string, file_name: string, text: string, owner: number) {
  const data = Buffer.from(text);
  return {
    id,
    company_id: HALDEN,
    owner,
    linked_id: '1001',
    type,
    file_name,
    display_name: file_name.replace(/\.\w+$/, ''),
    file_size: data.length,
    content: { type: 'text/plain; charset=utf-8', data },
  };
}
