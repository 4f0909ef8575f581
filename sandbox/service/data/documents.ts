import { HALDEN } from './companies';

export interface StoredDocument {
  id: number;
  company_id: number;
  /** Who may change it. */
  owner: number;
  /** Of what it belongs to: an account, or a record of its kind. */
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

/** The first user's papers, of which the contract is the company's. */
export function createDocuments(): StoredDocument[] {
  return [
    createDocument(1, 'EMPLOYEE_CONTRACT', 'Contract.txt', 'You work. We pay.\n', 0),
    createDocument(2, 'GENERAL', 'Crane license, 50% <copy>.txt', 'Cranes up to 60 t\n', 1001),
    createDocument(3, 'GENERAL', 'Übersicht #4.txt', 'Kräne & Züge\n', 1001),
    { ...createDocument(4, 'PREVIEW', 'Salaries.docx', 'x', 0), preview: 'locked' },
    { ...createDocument(5, 'PREVIEW', 'House rules.docx', 'x', 0), preview: 'styled' },
    { ...createDocument(6, 'PREVIEW', 'Crane manual.pdf', 'x', 0), preview: 'pages' },
  ];
}

function createDocument(id: number, type: string, file_name: string, text: string, owner: number) {
  const data = Buffer.from(text);
  return {
    ...{ id, company_id: HALDEN, owner, linked_id: '1001', type, file_name },
    display_name: file_name.replace(/\.\w+$/, ''),
    file_size: data.length,
    content: { type: 'text/plain; charset=utf-8', data },
  };
}
