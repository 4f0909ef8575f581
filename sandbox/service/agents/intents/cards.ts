/*
 * Builds two sets of cards for the chat and stores what users send back from them. planFirstWeek
 * and rateWeek only return cards along with an `onAccept` function; nothing is saved until that
 * function runs with the user's input. readInput then turns the payload into an object, and
 * createChecklist or keepRating checks it, refuses it if the essential part is missing, and
 * otherwise adds to the service's checklists or to the person's questions. The keys on the cards
 * and the keys read afterwards have to agree.
 */
import { nameOfEmployee } from '../../data/employees';
import { type Text, text } from '../../data/languages';
import { readChecklists } from '../../readChecklists';
import { refuse } from '../../refusals';
import type { Answer, Asker } from '../Answer';
import { linkPage } from '../pages';
import { listPeople, type Question } from '../Question';
import { escapeMarkdown } from '../writing';

/** The user's input on cards in the assistant's chat, which arrives as JSON text. */
function readInput(payload: unknown): Record<string, unknown> {
  // Never fails on bad input. A missing payload or `user_input` ends up as the text "undefined",
  // which isn't JSON, so the result is an empty object. The functions that receive it then refuse
  // with a message the user can understand.
  const { user_input } = (payload ?? {}) as { user_input?: unknown };
  try {
    // `Object` turns a parsed `null` into an empty object, so that callers can destructure the
    // result.
    return Object(JSON.parse(String(user_input)));
  } catch {
    return {};
  }
}

/** The assistant asks the user about a new colleague, and makes a checklist from the answers. */
export function planFirstWeek({ asker }: Question): Answer {
  const { say } = asker;
  // Ignores whom the original question named and offers at most five people from the asker's team,
  // to keep the selection short.
  const mentors = listPeople({ asker, people: [], group: 'team' }, 'team').people.slice(0, 5);
  // The key names the answer in the user's input. createChecklist reads exactly "name", "place",
  // "mentor" and "tools", so renaming a key here without changing it there would lose that answer.
  const question = (question_key: string, heading: Text, words: Text, fields: object[]) => ({
    id: question_key,
    question_key,
    card_type: 'question',
    heading: say(heading),
    question: say(words),
    fields,
  });
  // Label and value are the same words, so answers come back in the user's language and can go
  // into the checklist without a lookup.
  const toOption = (label: string) => ({ label, value: label });
  const cards = [
    question('name', TEXTS.who, TEXTS.askName, [{ field_type: 'input', label: say(TEXTS.name) }]),
    question(
      'place',
      TEXTS.where,
      TEXTS.askPlace,
      [TEXTS.warehouse, TEXTS.office].map((place) => ({
        field_type: 'button',
        label: say(place),
        value: say(place),
      })),
    ),
    question('mentor', TEXTS.mentor, TEXTS.askMentor, [
      {
        field_type: 'select',
        label: say(TEXTS.mentor),
        action_id: 'mentor',
        options: mentors.map((person) => toOption(nameOfEmployee(person))),
      },
    ]),
    question(
      'tools',
      TEXTS.tools,
      TEXTS.askTools,
      TOOLS.map((tool) => ({
        field_type: 'checkbox',
        group: 'tools',
        label: say(tool),
        value: say(tool),
        options: [toOption(say(tool))],
      })),
    ),
    {
      id: 'summary',
      card_type: 'content',
      content_type: 'summarized',
      heading: say(TEXTS.summary),
      desc: say(TEXTS.check),
      fields: [{ field_type: 'button', label: say(TEXTS.create), value: 'submit' }],
    },
  ];
  return {
    message: {
      type: 'question_cards',
      response: { cards, confirm_action: say(TEXTS.create), cancel_action: say(TEXTS.drop) },
    },
    // Runs later, when the user accepts the cards. It works with the asker passed in at that
    // moment, not the one who was given the cards, so that the current request and service are
    // used.
    onAccept: (accepting, payload) => createChecklist(accepting, readInput(payload)),
  };
}

function createChecklist(
  asker: Asker,
  { name, place, mentor, tools }: Record<string, unknown>,
): Answer {
  const { say, service, request } = asker;
  const colleague = String(name ?? '').trim();
  // The name is the one answer that can't be left out. Spaces alone count as missing. Refusing
  // before the checklists are touched leaves them as they were.
  if (!colleague) throw refuse(say(TEXTS.nameMissing));
  const checklists = readChecklists(service, request);
  // Stored texts need a version for each language, but these are already translated for the user
  // who accepts. All three versions therefore hold the same words.
  const same = (words: string) => text(words, words, words);
  // Place and mentor add a step only if given, and the welcome is always last. Tools are read from
  // the keys of an object, and a missing object adds none. With a place, a mentor and two tools
  // there are five steps; with just a name there is one.
  const items = [
    ...(place ? [say(TEXTS.desk, { place: String(place) })] : []),
    ...(mentor ? [say(TEXTS.tellMentor, { mentor: String(mentor) })] : []),
    ...Object.keys(Object(tools)).map((tool) => say(TEXTS.order, { tool })),
    say(TEXTS.welcome, { name: colleague }),
  ];
  // One above the highest id, so gaps aren't filled: after 1 and 4 comes 5. The 0 makes the first
  // id 1, since `Math.max` of nothing would be -Infinity.
  const id = Math.max(0, ...checklists.map((list) => list.id)) + 1;
  // Item ids derive from the list's id: list 5 has items 500, 501 and so on. They stay distinct
  // from those of list 6 as long as a list has no more than 100 items.
  checklists.push({
    id,
    note: '',
    title: same(say(TEXTS.firstWeek, { name: colleague })),
    detail: same(say(TEXTS.madeByAgent)),
    items: items.map((title, index) => ({
      id: id * 100 + index,
      title: same(title),
      detail: same(''),
    })),
  });
  // The name is escaped here because the message is Markdown. The checklist itself keeps it as
  // typed.
  return {
    message: say(TEXTS.created, { name: escapeMarkdown(colleague), count: items.length }),
    sources: [linkPage('todo/checklists', say(TEXTS.checklists))],
  };
}

/** Cards on which the user rates the past week, for the HR department. */
export function rateWeek({ asker }: Question): Answer {
  const { say } = asker;
  // Without a value, a button carries just its label, as the three ratings do. "submit" marks the
  // one that sends the cards.
  const button = (label: Text, value?: string) => ({ type: 'button', label: say(label), value });
  const cards = [
    {
      id: 'week',
      title: say(TEXTS.week),
      content: say(TEXTS.askWeek),
      actions: [button(TEXTS.good), button(TEXTS.fair), button(TEXTS.bad)],
    },
    {
      id: 'load',
      title: say(TEXTS.load),
      content: say(TEXTS.askLoad),
      actions: [TEXTS.tooMuch, TEXTS.interrupted, TEXTS.alone].map((label) => ({
        type: 'checkbox',
        label: say(label),
      })),
    },
    {
      id: 'wish',
      title: say(TEXTS.wish),
      content: say(TEXTS.askWish),
      actions: [
        { type: 'input', label: say(TEXTS.wish), placeholder: say(TEXTS.wishExample) },
        button(TEXTS.send, 'submit'),
      ],
    },
  ];
  return {
    message: {
      type: 'cards',
      response: { cards, confirm_action: say(TEXTS.send), cancel_action: say(TEXTS.drop) },
    },
    // As with the checklist, the rating is stored under the account of the asker passed in on
    // acceptance.
    onAccept: (accepting, payload) => keepRating(accepting, readInput(payload)),
  };
}

function keepRating({ say, service, person }: Asker, input: Record<string, unknown>): Answer {
  // Flattens the input of all cards into one list, whatever their ids. Each kind of field may be
  // absent. A button "Good" on one card and an input "Fewer meetings" on another become "Good,
  // Fewer meetings" in the stored text, so the card an answer came from isn't kept.
  const answers = Object.values(input).flatMap((card) => {
    const { buttons = [], checkboxes = [], inputs = {} } = Object(card);
    return [buttons, checkboxes, Object.values(inputs)].flat().map(String);
  });
  // Thrown before anything is written, so accepting untouched cards leaves no empty entry for HR.
  if (!answers.length) throw refuse(say(TEXTS.nothingRated));
  const { questions } = service.data;
  // A person's first rating starts a new list, which is why it has to be put into the map below.
  // Ids count from 1 within each person's list, so they are not unique across people.
  const own = questions.get(person.account_id) ?? [];
  own.push({ id: own.length + 1, text: `${say(TEXTS.week)}: ${answers.join(', ')}` });
  questions.set(person.account_id, own);
  return { message: say(TEXTS.thanks) };
}

/**
 * Some of these labels are also stored as data: the places go into checklist steps, and the
 * heading "My week" begins each saved rating. A new wording affects later entries, while saved
 * ones keep the old words.
 */
const TEXTS = {
  who: text('Who’s joining?', 'Wer kommt?', 'Qui arrive ?'),
  askName: text(
    'What is your new colleague’s name?',
    'Wie heißt die neue Person?',
    'Comment s’appelle la nouvelle personne ?',
  ),
  name: text('Name', 'Name', 'Nom'),
  nameMissing: text(
    'Enter your new colleague’s name.',
    'Geben Sie den Namen der neuen Person ein.',
    'Saisissez le nom de la nouvelle personne.',
  ),
  where: text('Where?', 'Wohin?', 'Où ?'),
  askPlace: text('Where will they work?', 'Wo arbeitet sie?', 'Où travaillera-t-elle ?'),
  warehouse: text('Warehouse', 'Lager', 'Entrepôt'),
  office: text('Office', 'Büro', 'Bureau'),
  mentor: text('Contact', 'Ansprechperson', 'Référent'),
  askMentor: text('Who can they ask?', 'Wen kann sie fragen?', 'À qui peut-elle s’adresser ?'),
  tools: text('Equipment', 'Ausstattung', 'Équipement'),
  askTools: text(
    'What do they need on the first day?',
    'Was braucht sie am ersten Tag?',
    'De quoi a-t-elle besoin le premier jour ?',
  ),
  summary: text('The plan', 'Der Plan', 'Le plan'),
  check: text(
    'I’ll make a checklist from your answers.',
    'Aus Ihren Antworten mache ich eine Checkliste.',
    'Je ferai une liste de contrôle de vos réponses.',
  ),
  create: text('Create checklist', 'Checkliste anlegen', 'Créer la liste'),
  desk: text(
    'Set up a workplace: {place}',
    'Arbeitsplatz vorbereiten: {place}',
    'Préparer une place : {place}',
  ),
  tellMentor: text('Talk to {mentor}', 'Mit {mentor} sprechen', 'Parler à {mentor}'),
  order: text('Order: {tool}', 'Bestellen: {tool}', 'Commander : {tool}'),
  welcome: text('Welcome {name}', '{name} begrüßen', 'Accueillir {name}'),
  firstWeek: text('First week: {name}', 'Erste Woche: {name}', 'Première semaine : {name}'),
  madeByAgent: text(
    'Planned with the assistant',
    'Mit dem Assistenten geplant',
    'Planifié avec l’assistant',
  ),
  created: text(
    'The checklist for **{name}** is ready. Steps: {count}.',
    'Die Checkliste für **{name}** ist fertig. Schritte: {count}.',
    'La liste pour **{name}** est prête. Étapes : {count}.',
  ),
  checklists: text('Checklists', 'Checklisten', 'Listes de contrôle'),
  week: text('My week', 'Meine Woche', 'Ma semaine'),
  askWeek: text('How was it?', 'Wie war sie?', 'Comment était-elle ?'),
  good: text('Good', 'Gut', 'Bonne'),
  fair: text('Fair', 'Mittel', 'Moyenne'),
  bad: text('Bad', 'Schlecht', 'Mauvaise'),
  load: text('What was hard?', 'Was war schwer?', 'Qu’est-ce qui était difficile ?'),
  askLoad: text('Select all that apply.', 'Wählen Sie, was zutrifft.', 'Cochez ce qui convient.'),
  tooMuch: text('Too much to do', 'Zu viel zu tun', 'Trop à faire'),
  interrupted: text('Too many interruptions', 'Zu viele Unterbrechungen', 'Trop d’interruptions'),
  alone: text('Nobody to ask', 'Niemand zum Fragen', 'Personne à qui demander'),
  wish: text('A wish', 'Ein Wunsch', 'Un souhait'),
  askWish: text(
    'What would make the next one better?',
    'Was würde die nächste besser machen?',
    'Qu’est-ce qui améliorerait la prochaine ?',
  ),
  wishExample: text('Fewer meetings', 'Weniger Besprechungen', 'Moins de réunions'),
  send: text('Send', 'Senden', 'Envoyer'),
  drop: text('Not now', 'Nicht jetzt', 'Pas maintenant'),
  nothingRated: text(
    'Answer at least one card.',
    'Beantworten Sie mindestens eine Karte.',
    'Répondez à au moins une carte.',
  ),
  thanks: text(
    'Thank you. HR will see your answers and your name.',
    'Danke. Die Personalabteilung liest es mit Ihrem Namen.',
    'Merci. Le service RH le lira avec votre nom.',
  ),
};

/**
 * Each entry becomes a checkbox on the equipment card, and its translated word is what the order
 * step names. Adding a tool here needs no other change.
 */
const TOOLS = [
  text('Badge', 'Ausweis', 'Badge'),
  text('Safety shoes', 'Sicherheitsschuhe', 'Chaussures de sécurité'),
  text('Phone', 'Telefon', 'Téléphone'),
];
