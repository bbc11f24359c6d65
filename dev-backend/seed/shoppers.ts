export type Provider = 'email' | 'google' | 'apple';

interface Shopper {
  id: string;
  email: string;
  /** Null for who signs in with Google or Apple alone. */
  password: string | null;
  /** Unless it is the address and password alone. */
  providers?: Provider[];
  /** In place of the drawn portrait. */
  avatarUrl?: string | null;
  fullName: string;
  isAdmin?: boolean;
  isInfluencer?: boolean;
  /** May change the update channel, as admins may, and nothing else of theirs. */
  canAccessOta?: boolean;
  /** What the account holds beside its name. */
  metadata?: Record<string, unknown>;
  /** An account from before there were profile rows. */
  hasNoRow?: boolean;
}

/** Has many likes and a long history, with deals in both that are no longer there. */
export const collector: Shopper = {
  id: '23232323-2323-4323-8323-232323232323',
  email: 'ines@korvanta.example',
  password: 'ines-likes-deals',
  fullName: 'Ines Marchetti',
};

/** Accounts to sign in with. */
export const shoppers: Shopper[] = [
  {
    id: '11111111-1111-4111-8111-111111111111',
    email: 'mia@korvanta.example',
    password: 'mia-likes-deals',
    fullName: 'Mia Hartwell',
  },
  {
    id: '22222222-2222-4222-8222-222222222222',
    email: 'theo@korvanta.example',
    password: 'theo-likes-deals',
    fullName: 'Theo Lindqvist',
  },
  {
    id: '33333333-3333-4333-8333-333333333333',
    email: 'admin@korvanta.example',
    password: 'admin-likes-deals',
    fullName: 'Ada Minsworth',
    isAdmin: true,
  },
  {
    id: '44444444-4444-4444-8444-444444444444',
    email: 'nora@korvanta.example',
    password: 'nora-likes-deals',
    fullName: 'Nora Castellan',
    isInfluencer: true,
  },
  {
    id: '55555555-5555-4555-8555-555555555555',
    email: 'nameless@korvanta.example',
    password: 'nameless-likes-deals',
    fullName: '',
  },
  {
    id: '66666666-6666-4666-8666-666666666666',
    email: 'otto@korvanta.example',
    password: 'otto-likes-deals',
    fullName: 'Otto Brandvold',
    hasNoRow: true,
  },
  {
    id: '77777777-7777-4777-8777-777777777777',
    email: 'wren@korvanta.example',
    password: 'wren-likes-deals',
    fullName: 'Wren Okafor',
    metadata: {
      deal_preferences_v1: {
        version: 1,
        blockedStores: { status: 'answered', updatedAt: Date.UTC(2026, 0, 15), value: ['walmart'] },
        categories: null,
        priorities: null,
      },
    },
  },
  collector,
  {
    id: '37373737-3737-4737-8737-373737373737',
    email: 'olive@korvanta.example',
    password: 'olive-likes-deals',
    fullName: 'Olive Brandt',
    // A member of nothing, and so the one who gets offers.
    metadata: {
      onboarding_shopping_preferences_v1: {
        version: 1,
        stores: null,
        memberships: {
          status: 'answered',
          updatedAt: Date.UTC(2026, 0, 15),
          value: { amazon_prime: 'no', walmart_plus: 'no' },
        },
      },
    },
  },
  {
    id: 'aaaaaaaa-aaaa-4aaa-8aaa-aaaaaaaaaaaa',
    email: 'gil@korvanta.example',
    password: null,
    fullName: 'Gil Marchetti',
    providers: ['google'],
  },
  {
    id: 'bbbbbbbb-bbbb-4bbb-8bbb-bbbbbbbbbbbb',
    email: 'april@korvanta.example',
    password: null,
    fullName: 'April Sandoval',
    providers: ['apple'],
  },
  {
    id: 'cccccccc-cccc-4ccc-8ccc-cccccccccccc',
    email: 'bea@korvanta.example',
    password: 'bea-likes-deals',
    fullName: 'Bea Tollefsen',
    providers: ['email', 'google'],
  },
  {
    id: 'dddddddd-dddd-4ddd-8ddd-dddddddddddd',
    email: 'max@korvanta.example',
    password: 'max-likes-deals',
    fullName: 'Maximiliane Wolkenstein-Hohenlohe von Ravensburg-Eichenhorst',
    avatarUrl: null,
  },
  {
    id: 'eeeeeeee-eeee-4eee-8eee-eeeeeeeeeeee',
    email: 'fox@korvanta.example',
    password: 'fox-likes-deals',
    fullName: '🦊',
    avatarUrl: null,
  },
  {
    id: 'ffffffff-ffff-4fff-8fff-ffffffffffff',
    email: 'lost@korvanta.example',
    password: 'lost-likes-deals',
    fullName: 'Lou Stranger',
    avatarUrl: '/supabase/storage/v1/object/public/avatars/gone/avatar.jpg',
  },
  {
    id: '39393939-3939-4939-8939-393939393939',
    email: 'uma@korvanta.example',
    password: 'uma-likes-deals',
    fullName: 'Uma Pellerin',
    canAccessOta: true,
  },
  {
    id: '36363636-3636-4636-8636-363636363636',
    email: 'petra@korvanta.example',
    password: 'petra-likes-deals',
    fullName: 'Petra Almquist',
    metadata: {
      onboarding_shopping_preferences_v1: {
        version: 1,
        stores: { status: 'answered', updatedAt: Date.UTC(2025, 5, 1), value: ['amazon', 'target'] },
        memberships: {
          status: 'answered',
          updatedAt: Date.UTC(2025, 5, 1),
          value: { amazon_prime: 'yes', walmart_plus: 'no' },
        },
      },
    },
  },
];

/** By the start of the address: "mia", "admin" … */
export const shopperNamed = (name: string | undefined) =>
  shoppers.find(({ email }) => email.startsWith(`${name}@`));
