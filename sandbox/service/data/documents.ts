import { writeTextPdf } from '../writeTextPdf';
import { getTodayAt, HALDEN, TRIALS } from './companies';
import { type Text, text } from './languages';
import { nameIt } from './readersLanguage';
import { TRIAL_DOCUMENTS } from './trials';

export interface StoredDocument {
  id: number;
  company_id: number;
  /** The account that may change the document, or 0 for the company. */
  owner: number;
  /** The account or record that the document belongs to. Empty for attachments of messages. */
  linked_id: string;
  type: string;
  file_name: string;
  file_size: number;
  /** The document's name. A name by the company is in each language, until a user changes it. */
  display_name: string | Text;
  description?: string | Text;
  document_type?: { id: number };
  file_date?: string;
  attributes?: Record<string, unknown>;
  /** Set if the preview isn't the plain text: the file has a password, its own styles or several pages. */
  preview?: 'locked' | 'styled' | 'pages';
  /** The document's text, if the content isn't plain text. */
  text?: string;
  /** `undefined` until the file has been uploaded. */
  content?: { type: string; data: Buffer };
}

/** A document type, named in the reader's language. Without `readers`, everybody may see its documents. */
const createType = (id: number, name: Text, description: Text, readers?: Text) => ({
  id,
  get display_name() {
    return nameIt(name);
  },
  get description() {
    return nameIt(description);
  },
  get can_be_downloaded_by() {
    return readers && nameIt(readers);
  },
});

export const documentTypes = [
  createType(
    1,
    text('Certificate', 'Zertifikat', 'Certificat'),
    text('From a course', 'Von einem Kurs', 'D’une formation'),
  ),
  createType(2, text('Contract', 'Vertrag', 'Contrat'), text('Signed', 'Unterschrieben', 'Signé')),
  createType(3, text('Notice', 'Mitteilung', 'Avis'), text('', '', '')),
  createType(
    4,
    text('Doctor’s note', 'Krankmeldung', 'Arrêt maladie'),
    text(
      'For days on which you are ill',
      'Für Tage, an denen Sie krank sind',
      'Pour les jours où vous êtes malade',
    ),
    text('You and HR', 'Sie und die Personalabteilung', 'Vous et les RH'),
  ),
];

/** Whether only the document's owner and HR can see it. */
export const isPrivate = ({ document_type }: StoredDocument) =>
  documentTypes.some(
    ({ id, can_be_downloaded_by }) => can_be_downloaded_by && id === Number(document_type?.id),
  );

/** The type of the company's own documents, from which the assistant answers questions. */
export const COMPANY_DOCUMENT = 'COMPANY_DOCUMENT';

/** The first user's documents. Only the company can change one of them, the employment contract. */
export function createDocuments(): StoredDocument[] {
  return [
    createDocument(1, 'EMPLOYEE_CONTRACT', 'Employment contract.pdf', CONTRACT, 0),
    {
      ...createDocument(2, 'GENERAL', 'Crane license.pdf', LICENSE, 1001),
      display_name: text('Crane license', 'Kranschein', 'Permis de grutier'),
      description: text(
        'Valid until March 2028',
        'Gültig bis März 2028',
        'Valable jusqu’en mars 2028',
      ),
      document_type: { id: 1 },
    },
    {
      ...createDocument(3, 'GENERAL', 'Safety instructions.pdf', INSTRUCTIONS, 1001),
      display_name: text('Safety instructions', 'Sicherheitsregeln', 'Consignes de sécurité'),
      description: text('Who may drive what', 'Wer was fahren darf', 'Qui peut conduire quoi'),
    },
    {
      ...createDocument(7, 'GENERAL', 'First aid course.pdf', FIRST_AID, 1001),
      display_name: text('First aid course', 'Erste-Hilfe-Kurs', 'Formation aux premiers secours'),
      description: text(
        'Refresher every two years',
        'Auffrischung alle zwei Jahre',
        'À rafraîchir tous les deux ans',
      ),
      document_type: { id: 1 },
    },
    { ...createDocument(4, 'PREVIEW', 'Salaries.docx', 'x', 0), preview: 'locked' },
    { ...createDocument(5, 'PREVIEW', 'House rules.docx', 'x', 0), preview: 'styled' },
    { ...createDocument(6, 'PREVIEW', 'Crane manual.pdf', 'x', 0), preview: 'pages' },
    ...createAttachments(),
    ...createCompanyDocuments(),
    ...TRIAL_DOCUMENTS.map((name, index) => ({
      ...createDocument(301 + index, 'GENERAL', name, `${name}\n`, 1122),
      company_id: TRIALS,
      linked_id: '1122',
    })),
  ];
}

/** Documents that can be attached to messages. They belong to no account or record. */
const createAttachments = () =>
  [
    createDocument(101, 'HR_DOCUMENT', 'House rules.pdf', HOUSE_RULES, 0),
    createDocument(102, 'HR_DOCUMENT', 'Safety at the quay.pdf', INSTRUCTIONS, 0),
    createDocument(103, 'HR_DOCUMENT', 'Way to the north gate.pdf', WAY, 1001),
  ].map((document) => ({ ...document, linked_id: '' }));

/** The assistant answers questions from these documents. It can't read the last one, a scan. */
const createCompanyDocuments = () =>
  [
    createDocument(201, COMPANY_DOCUMENT, 'Travel policy.pdf', TRAVEL, 0),
    createDocument(202, COMPANY_DOCUMENT, 'Working from home and abroad.pdf', HOME, 0),
    {
      ...createDocument(203, COMPANY_DOCUMENT, 'Shift plan, scanned.pdf', '', 0),
      ...store('application/pdf', Buffer.from('%PDF-1.4\n'.padEnd(184_000, '\0'))),
      attributes: { isUnreadable: true },
    },
  ].map((document) => ({ ...document, linked_id: '' }));

/* The texts of the documents. The first line of each is its title. */

const CONTRACT = `Employment contract
This contract is between Halden & Voss Inc., Newark, and Amélie Novak.
Regular working time is 37.5 hours a week. Overtime is paid at one and a half times the hourly rate.
Vacation is 25 days a year. Either side can end the contract with three months' notice.
`;
const LICENSE = `Crane operator's license
Amélie Novak may operate mobile and harbor cranes up to 60 tons.
Issued after a theoretical and a practical examination. Valid until March 2028.
`;
const INSTRUCTIONS = `Safety instructions
Forklifts and cranes are driven only by those who have a license for them and have been instructed this year.
Wear a helmet, safety shoes and a high-visibility vest everywhere outside the offices.
Nobody stands or walks under a load. In winds above force 6, cranes rest.
`;
const FIRST_AID = `First aid course
Amélie Novak took part in the two-day course for first aiders at work.
The refresher is due every two years.
`;
const HOUSE_RULES = `House rules
Sign in at the gate and wear your badge where others can see it.
Smoking is allowed only in the marked areas. Keep escape routes and fire doors clear.
The last one to leave a hall switches off the lights and closes the gate.
`;
const WAY = `Way to the north gate
By car, take the exit Port North and follow the signs to Quay 2. Visitors park on the left before the gate.
By bus, take line 12 to the stop Harbor Office. From there it is a walk of five minutes.
`;
const TRAVEL = `Travel policy
Book trains for trips of up to four hours, and flights for longer ones.
The company pays for hotels up to 140 euros a night, breakfast included.
Hand in your receipts within a month.
`;
const HOME = `Working from home and abroad
Office staff can work from home two days a week.
To work from abroad, you need the consent of the HR department. Ask four weeks ahead.
`;

function createDocument(id: number, type: string, file_name: string, text: string, owner: number) {
  const isPaper = text && file_name.endsWith('.pdf');
  return {
    id,
    company_id: HALDEN,
    owner,
    linked_id: '1001',
    type,
    file_name,
    display_name: file_name.replace(/\.\w+$/, ''),
    file_date: getTodayAt(1)
      .subtract({ days: 3 + (id % 40) })
      .toString(),
    text,
    ...(isPaper
      ? store('application/pdf', writeTextPdf([text.match(/.{1,76}(\s|$)/g) ?? []]))
      : store('text/plain; charset=utf-8', Buffer.from(text))),
  };
}

const store = (type: string, data: Buffer) => ({
  file_size: data.length,
  content: { type, data },
});
