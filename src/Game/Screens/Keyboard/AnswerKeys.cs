/*
 * Builds a small keyboard around one answer, made of its distinct letters and random decoys.
 * Korean takes decoys from a table of syllables grouped by initial consonant, Japanese from one
 * string of kana. Both remove the answer's letters from the pools, let Draw move keys over until
 * the size is reached, and return the result through Sorted.
 */
namespace Quorvel.Pelliwick.Controller.Keyboard;

/// <summary>
/// Keys for one answer, where the letters of a language are too many for a keyboard: its own, and others to lead astray.
/// </summary>
static class AnswerKeys
{
    public const int Most = 12;

    /// <summary>
    /// Hangul syllables are ordered in Unicode by initial consonant, 588 to each, so a division
    /// finds the line in Syllables. For 나 the distance from the first is 1176, and 1176 / 588 = 2,
    /// the third line.
    /// </summary>
    const int FirstSyllable = 0xAC00,
        SyllablesAnInitial = 588;
    const string Kana = "アイウエオカキクケコサシスセソタダチッツテトナニヌネノハヒフヘホマミムメモャヤュユョヨラリルレロワン";

    /// <summary>Common syllables, a line for each initial consonant.</summary>
    static readonly string[] Syllables =
    [
        "가각간갈감갑강개객거걱건걸검겁겉게겨격견결겹경계고곡곤골곰곱공과관광괴교구국군굴굽귀규균그근글긁금급기긴길김",
        "까깐깔깜깝깨꼬꼭꼴꽤꾸꾼꿀꿈끄끈끌끔끝끼",
        "나난날남납내냐냥너넉넌널네녀노녹논놀놈농놓놔누눈눕느는늘니님",
        "다닥단달닭닮담답당대댁댐더덕던덜덤덥덩델도독돈돌돕돗동돼되된두둑둘둠둡둥뒤뒷드득든듣들듬듭등디",
        "따딱딴딸땀땅때떠떡떨또똑뚜뚱뛰",
        "라락란람랍랑래랜램러럭런럴럼럽레렉렌려례로록론루룩른름리린림",
        "마막만많말맑맘맙맛망맞맡매맥맨맵머먹먼멀멈멍메며면멸명몇모목몬몰몸몹못묘무묵문묻물뭄미민밀밉",
        "바박반발밟밤밥방밭배백뱀버번벌범법벗베벨벼벽변별볍병볕보복볶본볼봄봉부북분불붉뷰브비빌빔빗빚빛",
        "빠빡빨빼뺨뻔뼈뼉뽑뿌쁘",
        "사삭산살삶삼상새서석선설섬섭성세섹센셈셋셔션소속손솔솜송쇄쇠수숙순술숨숲쉬쉽슈스슬시식신실심십",
        "싹쌀씨씹싸싼쓴씀썰",
        "아악안알암압앗앙앞애액앨야약양어억언얻얼엄업엇엎에엔엘여역연열염엽오옥온올옷옹와완왕왜왠외왼요욕용우욱운울움워월위유으은을음응의이익인일임입",
        "자작잔잘잠잡장재쟁저적전절젊점접정젖제젠조족존졸좀좌죄주죽준줄줌줍중쥐즈즉즌즐즘증지직진질짐집짓징",
        "짜짝째쩌쩔쪽쭈쭉찌찍찢",
        "차착찬찰참창채책처척천철첩첫청초촌총최추축춘출츠치칙친",
        "카칸칼캐캠커컨컬컴코콘콜콩쿠크큰키",
        "타탁탄탈탑태탤터턴털테토톤톨톱투트틈티팀",
        "파판패퍼포폭폰표푸푹풀품프피필",
        "하학한할함합해허헤혀현혈협호혹혼홀홍화환활황회효후훈휘흐흔희히힘",
    ];

    /// <summary>
    /// Each letter of the answer first brings a decoy with the same initial, then random lines fill
    /// the rest. For 나무 and size 8 that makes 2 letters, 2 decoys alike and 4 others. An answer
    /// with more distinct letters than size keeps them all.
    /// </summary>
    public static KeyboardAlphabet Korean(string answer, int size)
    {
        var own = answer.Distinct().ToList();
        // The lists are copies, so the removals in Draw leave the static table whole. Without
        // Except a letter of the answer could appear on two keys.
        var pools = Syllables.Select(pool => pool.Except(own).ToList()).ToArray();
        var keys = new List<char>(own);
        foreach (var syllable in own)
            if (keys.Count < size)
                Draw(
                    pools[
                        syllable < FirstSyllable ? 0 : Math.Min(pools.Length - 1, (syllable - FirstSyllable) / SyllablesAnInitial)
                    ],
                    keys
                );
        // A draw from a used-up line adds nothing, and the loop simply tries again.
        while (keys.Count < size)
            Draw(pools[GameRandom.Current.Next(pools.Length - 1)], keys);
        return Sorted(keys);
    }

    public static KeyboardAlphabet Japanese(string answer)
    {
        var keys = answer.Distinct().ToList();
        var pool = Kana.Except(keys).ToList();
        while (keys.Count < Most)
            Draw(pool, keys);
        return Sorted(keys);
    }

    /// <summary>Moves a key out of the pool; its last one only when no other is left.</summary>
    static void Draw(List<char> pool, List<char> keys)
    {
        if (pool.Count == 0)
            return;
        var index = GameRandom.Current.Next(Math.Max(1, pool.Count - 1));
        keys.Add(pool[index]);
        // Removal keeps a key from being drawn twice.
        pool.RemoveAt(index);
    }

    /// <summary>
    /// Without the sorting the letters of the answer would stand in front, in their order of
    /// appearance, and give it away.
    /// </summary>
    static KeyboardAlphabet Sorted(List<char> keys) => new(keys.Select(static key => key.ToString()).Order(PlayerLocale.Order));
}
