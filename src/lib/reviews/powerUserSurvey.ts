import { storage } from '@/lib/storage/storage';
import {
  FEATURE_FLAG_KEYS,
  POWER_USER_SURVEY_MIN_SPINS,
  STORAGE_KEYS_INTERSTITIALS,
} from '@korvanta/constants';
import { isRecord } from '@korvanta/utils/isRecord';

export const POWER_USER_SURVEY_CONFIG_FLAG = FEATURE_FLAG_KEYS.POWER_USER_SURVEY_CONFIG;

const { POWER_USER_SURVEY_SPIN_COUNT, POWER_USER_SURVEY_COMPLETED } = STORAGE_KEYS_INTERSTITIALS;

export interface PowerUserSurveyTargeting {
  enabled: boolean;
  minSpins: number;
}

export type PowerUserSurveyQuestion = { id: string; label: string; hint?: string; placeholder?: string } & (
  { type: 'select'; options: string[]; multiple: boolean } | { type: 'short_answer' }
);

export interface PowerUserSurveyConfig {
  version: string;
  questions: PowerUserSurveyQuestion[];
}

export type PowerUserSurveyAnswers = Record<string, string | string[] | undefined>;

export interface PowerUserSurveyResponse {
  id: string;
  type: PowerUserSurveyQuestion['type'];
  question: string;
  value: string | string[];
}

/** Each bad field takes its default by itself. */
export function parseSurveyTargeting(payload: unknown): PowerUserSurveyTargeting {
  const { enabled, minSpins } =
    isRecord(payload) && isRecord(payload.targeting) ? payload.targeting : ({} as Record<string, unknown>);
  const isCount = typeof minSpins === 'number' && Number.isSafeInteger(minSpins) && minSpins >= 1;
  return { enabled: enabled !== false, minSpins: isCount ? minSpins : POWER_USER_SURVEY_MIN_SPINS };
}

const isText = (value: unknown): value is string =>
  typeof value === 'string' && value.trim() !== '' && value.length <= 500;
const isTextOrAbsent = (value: unknown): value is string | undefined => value === undefined || isText(value);
const isListUpTo = (most: number, value: unknown): value is unknown[] =>
  Array.isArray(value) && value.length >= 1 && value.length <= most;
const areDistinct = (values: unknown[]) => new Set(values).size === values.length;

function parseQuestion(value: unknown): PowerUserSurveyQuestion | null {
  if (!isRecord(value)) return null;
  const { id, type, label, hint, placeholder, options, multiple = true } = value;
  if (
    typeof id !== 'string' ||
    !/^[a-z][a-z0-9_-]{0,63}$/.test(id) ||
    id === 'constructor' ||
    id === 'prototype'
  )
    return null;
  if (
    !isText(label) ||
    !isTextOrAbsent(hint) ||
    !isTextOrAbsent(placeholder) ||
    typeof multiple !== 'boolean'
  )
    return null;
  if (type === 'short_answer') return { id, type, label, hint, placeholder };
  if (type !== 'select' || !isListUpTo(30, options) || !options.every(isText) || !areDistinct(options))
    return null;
  return { id, type, label, hint, placeholder, options: [...options], multiple };
}

/** One fault refuses the whole survey. */
export function parseSurveyConfig(payload: unknown): PowerUserSurveyConfig | null {
  if (!isRecord(payload) || !isText(payload.version) || !isListUpTo(12, payload.questions)) return null;
  const questions = payload.questions.map(parseQuestion);
  if (!questions.every((question) => question !== null) || !areDistinct(questions.map(({ id }) => id)))
    return null;
  return { version: payload.version, questions };
}

const WRITTEN = ['favorite', 'ideas', 'change'] as const;
const STORES = ['BestBuy', 'Target', 'Kohls', 'Nordstrom', 'eBay', "Macy's", 'Newegg', 'Woot'];

type TextKey = 'storesLabel' | 'storesHint' | `${(typeof WRITTEN)[number]}${'Label' | 'Placeholder'}`;

export const defaultSurveyConfig = (t: (key: TextKey) => string): PowerUserSurveyConfig => ({
  version: 'default-v1',
  questions: [
    {
      id: 'stores',
      type: 'select',
      label: t('storesLabel'),
      hint: t('storesHint'),
      options: STORES,
      multiple: true,
    },
    ...WRITTEN.map((id) => ({
      id,
      type: 'short_answer' as const,
      label: t(`${id}Label`),
      placeholder: t(`${id}Placeholder`),
    })),
  ],
});

function valueOf(question: PowerUserSurveyQuestion, answer: PowerUserSurveyAnswers[string]) {
  if (question.type === 'short_answer') return typeof answer === 'string' ? answer.trim() : '';
  return Array.isArray(answer) ? answer.filter((option) => question.options.includes(option)) : [];
}

export const surveyResponses = (
  config: PowerUserSurveyConfig,
  answers: PowerUserSurveyAnswers,
): PowerUserSurveyResponse[] =>
  config.questions.map((question) => ({
    id: question.id,
    type: question.type,
    question: question.label,
    value: valueOf(question, answers[question.id]),
  }));

export function buildSurveySubmission(
  config: PowerUserSurveyConfig,
  answers: PowerUserSurveyAnswers,
  section: string,
) {
  const responses = surveyResponses(config, answers);
  const value = (id: string) => responses.find((response) => response.id === id)?.value;
  const text = (id: string) => [value(id)].find((found) => typeof found === 'string') ?? '';
  return {
    section,
    source: 'spin_wheel_modal',
    survey_version: config.version,
    responses,
    stores: value('stores') ?? [],
    favorite: text('favorite'),
    ideas: text('ideas'),
    change: text('change'),
  };
}

export type PowerUserSurveySubmission = ReturnType<typeof buildSurveySubmission>;

export const getPowerUserSurveySpinCount = async (): Promise<number> =>
  Math.max(0, parseInt((await storage.getItem(POWER_USER_SURVEY_SPIN_COUNT)) ?? '', 10) || 0);

export async function incrementPowerUserSurveySpinCount(): Promise<number> {
  const count = (await getPowerUserSurveySpinCount()) + 1;
  await storage.setItem(POWER_USER_SURVEY_SPIN_COUNT, String(count));
  return count;
}

export const hasCompletedPowerUserSurvey = async (): Promise<boolean> =>
  (await storage.getItem(POWER_USER_SURVEY_COMPLETED)) === 'true';

export const markPowerUserSurveyCompleted = (): Promise<void> =>
  storage.setItem(POWER_USER_SURVEY_COMPLETED, 'true');

export const isPowerUserSurveyEligible = async (
  { enabled, minSpins } = parseSurveyTargeting(null),
): Promise<boolean> =>
  enabled && !(await hasCompletedPowerUserSurvey()) && (await getPowerUserSurveySpinCount()) >= minSpins;
