import type { Request } from 'express';
import { mergeChanges } from '../mergeChanges';
import { languageOf, type Text, text } from './data/languages';
import { Refusal } from './refusals';

type Fields = Record<string, unknown>;

type SentChanges = Fields & { _known?: Fields };

interface ReadOptions {
  /** The changes in the form in which the service stores them, if clients send them in another one. */
  body?: SentChanges;
  /**
   * The fields' labels. If somebody else has changed the same fields meanwhile, the service refuses the save
   * with a message that lists them.
   */
  labels?: Partial<Record<string, Text>>;
}

/**
 * Reads the fields that a client has changed, with the values that the client knew: `{city: "Porto", _known:
 * {city: "Lisbon"}}`. Refuses the changes if somebody else has changed one of these fields since. Fields
 * without `_known` replace the stored values.
 */
export function readChanges<Stored extends object>(
  request: Request,
  stored: Stored,
  { body = request.body, labels = {} }: ReadOptions = {},
): Partial<Stored> {
  const { _known: known = {}, ...sent }: SentChanges = body ?? {};
  const present = new Map<string, unknown>(Object.entries(stored));
  const changed = new Set<string>();
  const changes = Object.entries(sent).map(([name, value]) => [
    name,
    Object.hasOwn(known, name)
      ? mergeChanges(
          { known: known[name], sent: value, stored: present.get(name) },
          ({ stored: taken }) => {
            changed.add(name);
            return taken;
          },
        )
      : value,
  ]);
  if (changed.size) {
    const language = languageOf(request);
    const names = [...changed].flatMap((name) => labels[name]?.[language] ?? []);
    const message = [names.join(', '), CHANGED[language]].filter(Boolean).join(': ');
    throw new Refusal(409, { user_messages: [{ severity: 'ERROR', text: message }] });
  }
  return Object.fromEntries(changes);
}

const CHANGED = text(
  'Someone has changed this since you opened it. Save again to replace it with yours.',
  'Jemand hat das geändert, seit Sie es geöffnet haben. Speichern Sie noch einmal, um es durch Ihre Fassung zu ersetzen.',
  'Quelqu’un a modifié ceci depuis que vous l’avez ouvert. Enregistrez de nouveau pour le remplacer par votre version.',
);
