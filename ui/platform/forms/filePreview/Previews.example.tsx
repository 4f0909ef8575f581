/*
 * Renders a column of read-only uploaded files from a fixed list, in which only the id, the title
 * and the file name differ from entry to entry.
 */
import { UploadedFile } from '../../components/files/UploadedFile';

const DOCUMENTS = [
  [2, 'Crane license', 'license.txt'],
  [4, 'Salaries, with a password', 'salaries.docx'],
  [5, 'House rules, with a style of their own', 'rules.docx'],
  [6, 'Crane manual, with a broken page', 'manual.pdf'],
] as const;

export const Documents = () => (
  <div style={{ display: 'grid', gap: 12 }}>
    {DOCUMENTS.map(([id, display_name, file_name]) => (
      <UploadedFile
        key={id}
        file={{ id, display_name, file_name, file_size: 1200, _links: {} }}
        isReadOnly
      />
    ))}
  </div>
);
