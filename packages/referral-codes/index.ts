import type { SupabaseClient } from '@supabase/supabase-js';

import { LOG_CONTEXTS, logger } from '@korvanta/utils/logger';

export interface ReferralCode {
  code: string;
  /** 1 for a random code, 2 for one made from the shopper's name. The oldest codes have none. */
  version: number | null;
}

type Client = Pick<SupabaseClient, 'from' | 'rpc'>;

const DEBUG = { context: LOG_CONTEXTS.DEBUG };
const NO_ROWS = 'PGRST116';
const BATCH_SIZE = 12;

const randomCharacters = (length: number) =>
  Array.from({ length }, () => Math.floor(Math.random() * 16).toString(16)).join('');

function stemOf(name: string): string {
  const [firstWord = ''] = name.trim().split(/\s+/);
  const letters = firstWord.toLowerCase().replace(/[^a-z0-9]/g, '');
  return letters.length >= 3 ? letters.slice(0, 8) : 'user';
}

export const generateNameBasedCode = (name: string): string =>
  name.trim() ? stemOf(name) + randomCharacters(4) : randomCharacters(8);

/** The stem with one digit, then with two, in lists that are asked about at once. */
function numberedBatches(stem: string): string[][] {
  const numbered = (digits: number) =>
    Array.from({ length: 10 ** digits }, (_, number) => stem + String(number).padStart(digits, '0'));
  const long = numbered(2);
  const batchCount = Math.ceil(long.length / BATCH_SIZE);
  return [
    numbered(1),
    ...Array.from({ length: batchCount }, (_, batch) =>
      long.slice(batch * BATCH_SIZE, (batch + 1) * BATCH_SIZE),
    ),
  ];
}

async function chooseNameBasedCode(client: Client, name: string): Promise<string> {
  const stem = stemOf(name);
  const bare = await client.rpc('check_referral_codes_exist', { codes: [stem] });
  if (!bare.data?.length) return stem;
  for (const codes of numberedBatches(stem)) {
    const { data, error } = await client.rpc('check_referral_codes_exist', { codes });
    if (error) {
      logger.error(DEBUG, 'Error checking referral codes:', error);
      continue;
    }
    const taken: { code: string }[] = data ?? [];
    const free = codes.find((code) => !taken.some((row) => row.code === code));
    if (free) return free;
  }
  return generateNameBasedCode(name);
}

/** The shopper's newest code. Fails when the table cannot be read. */
async function readReferralCode(client: Client, userId: string): Promise<ReferralCode | null> {
  const { data, error } = await client
    .from('referral_codes')
    .select('code, version')
    .eq('referrer_user_id', userId)
    // Left to itself, the database puts a code without a version before all others.
    .order('version', { ascending: false, nullsFirst: false })
    .limit(1);
  if (error && error.code !== NO_ROWS) throw error;
  return data?.[0]?.code ? data[0] : null;
}

/** Also replaces a random code by one from the name. Fails only when the table cannot be read. */
export async function getOrCreateReferralCode(
  client: Client,
  userId: string,
  name: string | null | undefined,
  create = true,
): Promise<ReferralCode | null> {
  const held = await readReferralCode(client, userId);
  if (held ? (held.version ?? 0) > 1 || !name : !create) return held;

  const made = name
    ? { code: await chooseNameBasedCode(client, name), version: 2 }
    : { code: randomCharacters(6), version: 1 };
  const { error } = await client.from('referral_codes').insert({ ...made, referrer_user_id: userId });
  if (!error) return made;
  logger.error(DEBUG, held ? 'Error creating new referral code:' : 'Error creating referral code:', error);
  return held;
}
