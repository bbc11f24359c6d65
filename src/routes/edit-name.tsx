import { MemberOnly } from '@/components/auth/MemberOnly';
import { EditNameSheet } from '@/components/profile/EditNameSheet';

export default function EditNameRoute() {
  return (
    <MemberOnly>
      <EditNameSheet />
    </MemberOnly>
  );
}
