import { DeleteAccountSheet } from '@/components/account/DeleteAccountSheet';
import { MemberOnly } from '@/components/auth/MemberOnly';

export default function DeleteAccountScreen() {
  return (
    <MemberOnly>
      <DeleteAccountSheet />
    </MemberOnly>
  );
}
