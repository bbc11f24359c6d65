/** What stands in for a system dialog speaks the browser's language, not the one chosen in the app. */
export function inSystemLanguage<Texts>(texts: Record<'en' | 'de' | 'es', Texts>): Texts {
  const language = navigator.language.slice(0, 2);
  return texts[language as keyof typeof texts] ?? texts.en;
}
