import { BaseService } from '../../core/http/BaseService';
import type { LinksModel } from './notesSlot';

export interface NoteRecord {
  id: number;
  text: string;
  /** When the note was created, in UTC. */
  created_at: string;
  created_by?: { display_name: string };
  type?: { display_name: string };
  /** The link for deleting the note, if the user may do so. */
  _links?: { delete?: string };
}

export interface NotesListResponse {
  notes?: NoteRecord[];
  /** The link for adding a note, if the user may do so. */
  _links?: { add?: string };
}

class NotesServiceClass extends BaseService {
  getNotes(link: string) {
    return this.get<NotesListResponse>(link);
  }

  saveNote(text: string, link: string) {
    return this.post<Partial<NoteRecord> | null>(link, { text }, undefined, {
      fullResponse: false,
    });
  }

  removeNote(link: string) {
    return this.delete(link);
  }

  /** Loads the links by which the notes on an employee's proposed pay are read and added. */
  createNotesLinks(employeeId: number | string) {
    const employee = encodeURIComponent(employeeId);
    return this.get<LinksModel>(
      `/ui/employees/${employee}/profile/widgets/base-compensation/proposal/create-notes-links`,
    );
  }
}

export const NotesService = new NotesServiceClass();
