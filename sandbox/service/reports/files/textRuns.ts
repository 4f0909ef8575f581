/** The fonts of the scripts that the usual one lacks. */
const SCRIPTS = [
  { font: 'Arabic', pattern: /[\p{Script=Arabic}]/u },
  { font: 'Chinese', pattern: /[\p{Script=Han}\u3000-\u303f\uff00-\uffef]/u },
];

interface TextRun {
  text: string;
  font?: string;
}

const findFont = (sign: string) => SCRIPTS.find(({ pattern }) => pattern.test(sign))?.font;

/** A text as the parts that need a font of their own; blanks stay with what is before them. */
export function toTextRuns(text: string): string | TextRun[] {
  if (!findFont(text)) return text;
  const runs: TextRun[] = [];
  for (const sign of text) {
    const last = runs.at(-1);
    const font = /\s/.test(sign) && last ? last.font : findFont(sign);
    if (last && last.font === font) last.text += sign;
    else runs.push({ text: sign, font });
  }
  return runs.map((run) => (run.font === 'Arabic' ? keepWordsTogether(run) : run));
}

/** Words are set one after another from the left, unless they are one to the program that sets them. */
const keepWordsTogether = ({ text, font }: TextRun): TextRun => {
  const words = text.trimEnd();
  return { font, text: words.replace(/\s+/g, '\u00a0') + text.slice(words.length) };
};
