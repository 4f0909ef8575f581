/** The company's currencies. `rate` is how much of the currency a US dollar is worth. */
const CURRENCIES = [
  { code: 'USD', label: 'US Dollar', rate: 1 },
  { code: 'EUR', label: 'Euro', rate: 0.9 },
  { code: 'INR', label: 'Indian Rupee', rate: 85 },
  { code: 'GBP', label: 'British Pound', rate: 0.8 },
];

export const listCurrencies = () => CURRENCIES.map(({ code, label }) => ({ code, label }));

/** How much of a currency one unit of another is worth. `undefined` if the company doesn't have one of them. */
export function getExchangeRate(from: string, to: string) {
  const [source, target] = [from, to].map((code) =>
    CURRENCIES.find((known) => known.code === code),
  );
  return source && target && target.rate / source.rate;
}
