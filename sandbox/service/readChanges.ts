import type { Request } from 'express';
import {
  deepEqual,
  isEmptyValue,
  isPlainObject,
} from '../../ui/platform/runtime/objects/objectUtils';
import { languageOf, type Text, text } from './data/languages';
import { Refusal } from './refusals';

type Fields = Record<string, unknown>;

type SentChanges = Fields & { _known?: Fields };

interface ReadOptions {
  /** Where the service keeps the record in another form than clients send it. */
  body?: SentChanges;
  /** The names by which people know the fields of a long form. */
  labels?: Partial<Record<string, Text>>;
}

/**
 * The fields of a record that a client has changed, with what it knew of them:
 * `{city: "Porto", _known: {city: "Lisbon"}}`. It is refused as long as it doesn't know what somebody else
 * has made of them since. Of what comes without `_known`, the last one counts.
 */
export function readChanges<Stored extends object>(
  request: Request,
  stored: Stored,
  { body = request.body, labels = {} }: ReadOptions = {},
): Partial<Stored> {
  const { _known: known = {}, ...sent }: SentChanges = body ?? {};
  const present = new Map<string, unknown>(Object.entries(stored));
  const taken = new Set<string>();
  const changes = Object.entries(sent).map(([name, value]) => [
    name,
    Object.hasOwn(known, name)
      ? merge({ known: known[name], sent: value, stored: present.get(name) }, () => taken.add(name))
      : value,
  ]);
  if (taken.size) {
    const language = languageOf(request);
    const names = [...taken].flatMap((name) => labels[name]?.[language] ?? []);
    const message = [names.join(', '), CHANGED[language]].filter(Boolean).join(': ');
    throw new Refusal(409, { user_messages: [{ severity: 'ERROR', text: message }] });
  }
  return Object.fromEntries(changes);
}

interface Versions {
  known: unknown;
  sent: unknown;
  stored: unknown;
}

function merge({ known, sent, stored }: Versions, refuse: () => void): unknown {
  if (isSame(stored, known) || isSame(stored, sent)) return sent;
  if (isSame(sent, known)) return stored;
  // The lines of an address belong together, but each phone is a thing of its own.
  if (holdsRecords(known) && holdsRecords(sent) && holdsRecords(stored)) {
    const parts = Object.keys({ ...sent, ...stored }).map((name) => [
      name,
      merge({ known: known[name], sent: sent[name], stored: stored[name] }, refuse),
    ]);
    return Object.fromEntries(parts.filter(([, part]) => part !== undefined));
  }
  refuse();
  return stored;
}

const holdsRecords = (value: unknown): value is Fields =>
  isPlainObject(value) && Object.values(value).every(isPlainObject);

const isSame = (a: unknown, b: unknown) => deepEqual(dropEmpty(a), dropEmpty(b));

/** Forms write nothing in several ways. */
function dropEmpty(value: unknown): unknown {
  if (isEmptyValue(value)) return undefined;
  if (Array.isArray(value)) return value.map(dropEmpty);
  if (!isPlainObject(value)) return value;
  const parts = Object.entries(value).map(([name, part]) => [name, dropEmpty(part)]);
  return Object.fromEntries(parts.filter(([, part]) => part !== undefined));
}

const CHANGED = text(
  'Someone has changed this since you opened it. Save again to replace it with yours.',
  'Jemand hat das geändert, seit Sie es geöffnet haben. Speichern Sie noch einmal, um es durch Ihre Fassung zu ersetzen.',
  'Quelqu’un a modifié ceci depuis que vous l’avez ouvert. Enregistrez de nouveau pour le remplacer par votre version.',
);
