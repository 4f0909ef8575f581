/** Fonts for the writing systems that the usual font of PDF files lacks. */
const SCRIPTS = [
  { font: 'Arabic', pattern: /[\p{Script=Arabic}]/u },
  { font: 'Chinese', pattern: /[\p{Script=Han}\u3000-\u303f\uff00-\uffef]/u },
];

interface TextRun {
  text: string;
  font?: string;
}

const findFont = (sign: string) => SCRIPTS.find(({ pattern }) => pattern.test(sign))?.font;

/** Splits a text into parts by their fonts. A space belongs to the part before it. */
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

/** Joins words with no-break spaces, since separate Arabic words would be placed from left to right. */
const keepWordsTogether = ({ text, font }: TextRun): TextRun => {
  const words = text.trimEnd();
  return { font, text: words.replace(/\s+/g, '\u00a0') + text.slice(words.length) };
};
