/*
 * Describes errors in users' expressions without tying them to a language. Whoever finds the error
 * throws an ExpressionFault with a key, the piece of text concerned and the kinds of value
 * involved; the text is only built when describe is called with the user's language.
 */
import { type Language, type Text, text } from '../../data/languages';

/** The kind of value that a part of an expression returns. */
export type Kind = 'text' | 'number' | 'date' | 'flag';

/**
 * The German names are in the dative, since the sentences in FAULTS put them after "zu".
 */
const KINDS: Record<Kind, Text> = {
  text: text('a text', 'einem Text', 'un texte'),
  number: text('a number', 'einer Zahl', 'un nombre'),
  date: text('a date', 'einem Datum', 'une date'),
  flag: text('yes or no', 'Ja oder Nein', 'oui ou non'),
};

/**
 * The numbers in braces are places in the list that describe builds, so {0} is the piece, or the
 * kinds if there is no piece.
 */
const FAULTS = {
  openBracket: text(
    'A closing bracket “)” is missing.',
    'Eine schließende Klammer „)“ fehlt.',
    'Il manque une parenthèse fermante « ) ».',
  ),
  openText: text(
    'The text {0} has no closing quotation mark.',
    'Dem Text {0} fehlt das Anführungszeichen am Ende.',
    'Il manque le guillemet final du texte {0}.',
  ),
  endsEarly: text(
    'The expression isn’t complete.',
    'Der Ausdruck endet zu früh.',
    'L’expression se termine trop tôt.',
  ),
  misplaced: text(
    '“{0}” can’t be used there.',
    '„{0}“ kann dort nicht stehen.',
    '« {0} » n’est pas à sa place.',
  ),
  unknownColumn: text(
    'There is no column “{0}”.',
    'Es gibt keine Spalte „{0}“.',
    'Il n’y a pas de colonne « {0} ».',
  ),
  unknownFunction: text(
    'There is no function “{0}”.',
    'Es gibt keine Funktion „{0}“.',
    'Il n’y a pas de fonction « {0} ».',
  ),
  wrongCount: text(
    'Write the function like this: “{0}”.',
    'Die Funktion wird so geschrieben: „{0}“.',
    'La fonction s’écrit « {0} ».',
  ),
  wrongKinds: text(
    '“{0}” doesn’t work with {1}.',
    '„{0}“ passt nicht zu {1}.',
    '« {0} » ne marche pas avec {1}.',
  ),
  wrongResult: text(
    'The result is {0}, which doesn’t fit this type of column.',
    'Sein Ergebnis gehört zu {0}, was dieser Spaltentyp nicht fasst.',
    'Son résultat est {0}, que ce type de colonne ne peut pas contenir.',
  ),
  onlyBasic: text(
    '“{0}” isn’t supported in advanced mode.',
    '„{0}“ wird im erweiterten Modus nicht unterstützt.',
    '« {0} » n’est pas pris en charge en mode avancé.',
  ),
} satisfies Record<string, Text>;

/** An error in the expression of a custom column. */
export class ExpressionFault extends Error {
  constructor(
    private readonly fault: keyof typeof FAULTS,
    private readonly piece = '',
    private readonly kinds: readonly Kind[] = [],
  ) {
    // The message is just the key, such as "openText"; users get the result of describe.
    super(fault);
  }

  describe(language: Language) {
    const kinds = this.kinds.map((kind) => KINDS[kind][language]);
    // Two kinds become "a text and a number" in English. Without kinds the list is empty and "()"
    // takes its place.
    const list = new Intl.ListFormat(language).format(kinds) || '()';
    const values = this.piece ? [this.piece, list] : [list];
    // A function inserts the values as they are, so a "$&" in a user's expression has no special
    // effect.
    return FAULTS[this.fault][language].replace(/\{(\d)\}/g, (_, place) => values[place] ?? '');
  }
}
