import type { Temporal } from 'temporal-polyfill';
import { isInTeamOf } from '../data/accountGroups';
import { departments } from '../data/costCenters';
import { type Employee, nameOfEmployee } from '../data/employees';
import { type Text, text } from '../data/languages';
import { getDepartment } from '../data/workplaces';
import { fold } from '../lists';
import { employeesOf, getLocalTime } from '../people';
import type { Asker } from './Answer';
import type { Period } from './findPeriod';

/** What a question to the assistant is about, besides its intent. Follow-ups can be about the same. */
export interface Subject {
  /** The employees whom the user's question names. */
  people: Employee[];
  group?: Group;
  period?: Period;
}

/** The employees whom a user's question is about: the user's team, all, or a department by its name. */
export type Group = 'team' | 'all' | (string & {});

export interface Question extends Subject {
  asker: Asker;
  text: string;
  today: Temporal.PlainDate;
  /** Whether the user wants a chart instead of a text with a table. */
  isChart: boolean;
}

export const getToday = ({ service, request }: Asker) =>
  getLocalTime(service, request).toPlainDate();

/** The company's current employees. */
export const listColleagues = ({ service, request }: Asker) =>
  employeesOf(service, service.sessions.require(request)).filter(
    ({ isTerminated }) => !isTerminated,
  );

/** The text reduced to letters and digits, with a space before and after each word. */
export const toWords = (words: string) =>
  ` ${fold(words)
    .replace(/<[^>]*>/g, ' ')
    .replace(/[^\p{L}\p{N}]+/gu, ' ')
    .trim()} `;

export interface Mention {
  /** The employee's name in the user's question, in lower case and without accents. */
  name: string;
  /** The employees with this name. Several employees can share it. */
  people: Employee[];
}

/** Finds the employees whom the user names. Of names that contain each other, the longest counts. */
export function findMentions(asker: Asker, question: string): Mention[] {
  const words = toWords(question);
  const mentions = new Map<string, Employee[]>();
  for (const person of listColleagues(asker)) {
    const names = [nameOfEmployee(person), person.last_name, person.first_name].map((name) =>
      toWords(name).trim(),
    );
    const name = names.find((known) => known.length > 2 && isNamed(words, known));
    if (name) mentions.set(name, [...(mentions.get(name) ?? []), person]);
  }
  return [...mentions]
    .filter(
      ([name]) => ![...mentions.keys()].some((other) => other !== name && other.includes(name)),
    )
    .map(([name, people]) => ({ name, people }));
}

/** A name can end with an additional "s", as in "Jörgs Stunden". */
const isNamed = (words: string, name: string) =>
  words.includes(` ${name} `) || words.includes(` ${name}s `);

export function findGroup(question: string): Group | undefined {
  const words = toWords(question);
  const department = departments.find(({ name }) =>
    words.includes(` ${toWords(name).split(' ')[1]} `),
  )?.name;
  const hasOneOf = (names: Text) =>
    Object.values(names)
      .join(' ')
      .split(' ')
      .some((name) => words.includes(` ${name} `));
  if (department) return department;
  if (hasOneOf(ALL)) return 'all';
  return hasOneOf(TEAM) ? 'team' : undefined;
}

const ALL = text('everybody everyone company all', 'alle aller firma', 'tous monde entreprise');
const TEAM = text('our we us team', 'unser unsere unserer wir uns team', 'notre nos nous equipe');

/** The employees whom the user's question to the assistant is about, and a name for all of them. */
export function listPeople(
  { asker, people, group }: Pick<Question, 'asker' | 'people' | 'group'>,
  otherwise: Group | 'self',
): { name: string; people: Employee[] } {
  const { say, person } = asker;
  if (people.length) return { name: people.map(nameOfEmployee).join(', '), people };
  const wanted = group ?? otherwise;
  if (wanted === 'self') return { name: nameOfEmployee(person), people: [person] };
  const all = listColleagues(asker);
  if (wanted === 'all') return { name: say(EVERYBODY), people: all };
  if (wanted === 'team') {
    return { name: say(YOUR_TEAM), people: all.filter((other) => isInTeamOf(person, other)) };
  }
  const members = all.filter((other) => getDepartment(other).display_name === wanted);
  return { name: wanted, people: members };
}

const EVERYBODY = text('Everybody', 'Alle', 'Tout le monde');
const YOUR_TEAM = text('Your team', 'Ihr Team', 'Votre équipe');
